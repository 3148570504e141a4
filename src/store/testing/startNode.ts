import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, beforeEach, vi } from 'vitest'
import { WebSocket, WebSocketServer } from 'ws'
import { defaultMainNetwork } from '@/constants/networks'

const servers: Server[] = []

// Node's own client came with a later version than the one that runs here.
beforeEach(() => void vi.stubGlobal('WebSocket', WebSocket))

afterEach(() => {
  vi.unstubAllGlobals()
  for (const server of servers.splice(0)) {
    server.closeAllConnections()
    server.close()
  }
})

/** A node with a socket for blocks, as far as a check of it goes. It stops with the test. */
export async function startNode(block: unknown = defaultMainNetwork.genesis): Promise<string> {
  const server = createServer((request, response) => {
    response.statusCode = request.url === '/blocks/0' ? 200 : 404
    response.end(JSON.stringify(block))
  })
  new WebSocketServer({ server })
  await new Promise<void>(resolve => server.listen(0, resolve))
  servers.push(server)
  return `http://localhost:${(server.address() as AddressInfo).port}`
}
