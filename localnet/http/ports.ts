/*
 * Gets two servers listening on adjacent ports, the second one above the first. Each attempt opens
 * the first server, then its neighbour, and closes the first again if the neighbour's port is
 * taken. Errors other than a taken or out-of-range port are passed on.
 */
import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'

const ATTEMPTS = 50

/** The two servers take neighbouring ports. Gives the first port. */
export async function listenOnPair(
  [first, second]: [Server, Server],
  host: string,
  port: number,
  strict: boolean,
): Promise<number> {
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    // From 8000 the pairs run 8000/8001, 8002/8003 and so on up to 8098/8099. With 0 the system
    // picks the first port.
    const wanted = port === 0 ? 0 : port + 2 * attempt
    const chosen = await tryListen(first, host, wanted)
    if (chosen !== undefined) {
      if ((await tryListen(second, host, chosen + 1)) !== undefined) return chosen
      // The server can't listen on another port until it is closed.
      await new Promise(resolve => first.close(resolve))
    }
    if (strict) throw new Error(`Port ${port} or ${port + 1} is taken by another program`)
  }
  throw new Error(`No two free ports from ${port} on`)
}

/** The port, or nothing when it is taken. */
function tryListen(server: Server, host: string, port: number): Promise<number | undefined> {
  return new Promise((resolve, reject) => {
    const onError = (error: NodeJS.ErrnoException) => {
      // Otherwise a retry on the same server would still carry this attempt's listener.
      server.off('listening', onListening)
      if (error.code === 'EADDRINUSE' || error.code === 'ERR_SOCKET_BAD_PORT') resolve(undefined)
      else reject(error)
    }
    const onListening = () => {
      server.off('error', onError)
      resolve((server.address() as AddressInfo).port)
    }
    server.once('error', onError)
    server.once('listening', onListening)
    try {
      server.listen(port, host)
    } catch {
      // A port number beyond the last one throws at once.
      server.off('error', onError)
      server.off('listening', onListening)
      resolve(undefined)
    }
  })
}
