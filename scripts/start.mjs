/*
 * Starts the local network and then the browser build of the app, and keeps both running until a
 * signal or a failure ends them. The order matters: packages first, then free ports, then the
 * network, and the app only once the network answers, since it is given the network's address. The
 * list of children and the `stopping` flag are shared, so that one shutdown ends them all.
 */
import { spawn } from 'node:child_process'
import { createServer } from 'node:net'
import { bin, installPackages, root } from './prepare.mjs'

/** True when nothing listens on the port, on any local address. */
const isFree = port =>
  new Promise(resolve => {
    const server = createServer()
    server.once('error', () => resolve(false))
    // The trial server is closed before the answer is given, so the port is free again for the
    // process that will use it.
    server.listen(port, () => server.close(() => resolve(true)))
  })

/** The first port from `from` on which, with the next `count - 1` ports, is free. */
async function freePorts(from, count) {
  // With 8669 free but 8670 taken, a search for two ports passes over both starts and next tries
  // 8671 together with 8672.
  for (let port = from; port < from + 200; port++) {
    const free = await Promise.all(Array.from({ length: count }, (_, i) => isFree(port + i)))
    if (free.every(Boolean)) return port
  }
  throw new Error(`No free port between ${from} and ${from + 200}.`)
}

const children = []
let stopping = false

function stop(code = 0) {
  // A second signal, or a child that exits because of the first, must not start another shutdown
  // or change the exit code.
  if (stopping) return
  stopping = true
  for (const child of children) {
    // Each child leads its own group: its workers go with it.
    try {
      process.kill(-child.pid, 'SIGTERM')
    } catch {
      // It has ended already.
    }
  }
  // The groups get 1.5 seconds to end by themselves before they are killed, and this process stays
  // until then.
  setTimeout(() => {
    for (const child of children) {
      try {
        process.kill(-child.pid, 'SIGKILL')
      } catch {
        // Gone, as it should be.
      }
    }
    process.exit(code)
  }, 1500)
}

function run(name, command, args, env) {
  // A detached child isn't in the terminal's foreground group, so Ctrl+C reaches this script only
  // and `stop` has to pass it on.
  const child = spawn(command, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
    detached: true,
  })
  children.push(child)
  // Puts the name before each line that has text; empty lines stay empty.
  const show = data => process.stdout.write(String(data).replace(/^(?=.)/gm, `[${name}] `))
  child.stdout.on('data', show)
  child.stderr.on('data', show)
  child.on('exit', code => {
    if (stopping) return
    console.error(`${name} ended unexpectedly (code ${code}).`)
    stop(1)
  })
  return child
}

async function waitFor(url, seconds) {
  // Four tries a second: 60 seconds make 240 tries, and the time the requests take comes on top.
  for (let i = 0; i < seconds * 4 && !stopping; i++) {
    const up = await fetch(url).then(
      reply => reply.ok,
      () => false,
    )
    if (up) return
    await new Promise(resolve => setTimeout(resolve, 250))
  }
  if (!stopping) throw new Error(`No answer from ${url} within ${seconds} seconds.`)
}

await installPackages()
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop())

try {
  const chainPort = await freePorts(Number(process.env.LOCALNET_PORT ?? 8669), 2)
  const appPort = await freePorts(Number(process.env.PORT ?? 8081), 1)
  const localnet = `http://127.0.0.1:${chainPort}`

  run('network', bin('tsx'), ['localnet/main.ts'], { EXPO_PUBLIC_LOCALNET_URL: localnet })
  await waitFor(`${localnet}/node/main/1/blocks/best`, 60)
  run('app', bin('expo'), ['start', '--web', '--port', String(appPort)], {
    EXPO_PUBLIC_LOCALNET_URL: localnet,
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    BROWSER: 'none',
    CI: '0',
  })
  const address = `http://localhost:${appPort}`
  await waitFor(address, 120)
  console.log(`\n  Nembra runs at ${address}\n  Stop it with Ctrl+C.\n`)
} catch (error) {
  if (!stopping) {
    console.error(error.message)
    stop(1)
  }
}
