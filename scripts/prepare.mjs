import { spawn, spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '..')

/** One of the project's own tools from node_modules. */
export const bin = name => path.join(root, 'node_modules', '.bin', name)

const readLock = file => JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages

/** npm keeps a record of what it installed: compare it with what the lock file asks for. */
function isInstalled() {
  const record = 'node_modules/.package-lock.json'
  if (!existsSync(path.join(root, record))) return false
  const installed = readLock(record)
  return Object.entries(readLock('package-lock.json')).every(
    ([name, wanted]) => name === '' || wanted.optional || installed[name]?.version === wanted.version,
  )
}

/** False if they don't fit what is installed, such as a package that holds an older patch. */
const applyPatches = () =>
  spawnSync(process.execPath, ['node_modules/patch-package/index.js', '--error-on-fail'], { cwd: root })
    .status === 0

/** Installs the packages when some are missing, of another version or without the project's patches. */
export async function installPackages() {
  if (Number(process.versions.node.split('.')[0]) < 20) {
    console.error(`Nembra needs Node.js 20 or newer; this is ${process.version}.`)
    process.exit(1)
  }
  const arePatched = applyPatches()
  if (arePatched && isInstalled()) return
  console.log('Installing packages (a few minutes the first time) …')
  const command = arePatched ? 'install' : 'ci'
  const npm = spawn('npm', [command, '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: process.platform === 'win32',
  })
  const end = () => {
    npm.kill('SIGTERM')
    process.exit(1)
  }
  process.on('SIGTERM', end)
  const code = await new Promise(resolve => npm.on('close', resolve))
  process.off('SIGTERM', end)
  if (code !== 0) {
    console.error('The packages could not be installed: see the lines above.')
    process.exit(1)
  }
}
