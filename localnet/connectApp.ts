import { createServer } from 'node:net'
import type { Localnet, LocalnetOptions } from './startLocalnet'

const isFree = (port: number) =>
  new Promise<boolean>(resolve => {
    const server = createServer()
    server.once('error', () => resolve(false))
    server.listen(port, '127.0.0.1', () => server.close(() => resolve(true)))
  })

/** Below the ports that systems give to outgoing connections. */
async function findPort(): Promise<number> {
  const port = 20_000 + 2 * Math.floor(Math.random() * 5000)
  return (await isFree(port)) && (await isFree(port + 1)) ? port : findPort()
}

/**
 * A local network that the app's own modules find through their settings. These are read when a module
 * loads, so a test calls this before it imports any:
 *
 *     const localnet = await vi.hoisted(async () => (await import('../../localnet/connectApp')).connectApp())
 */
export async function connectApp(options: LocalnetOptions = {}): Promise<Localnet> {
  const port = await findPort()
  process.env.EXPO_PUBLIC_LOCALNET_URL = `http://127.0.0.1:${port}`
  const { startLocalnet } = await import('./startLocalnet')
  return startLocalnet({ port, strictPort: true, blockTime: 0, ...options })
}
