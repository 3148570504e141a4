/*
 * Runs the connection check against real servers on the loopback interface, with the `ws` client
 * standing in for the global `WebSocket`. Port 0 lets the system pick a free port, which `urlOf`
 * reads once `listen` has resolved.
 */
import type { AddressInfo } from 'node:net'
import { createServer, type Server } from 'node:net'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { WebSocket, WebSocketServer } from 'ws'
import { ConnectionUtils } from './ConnectionUtils'

const closers: (() => void)[] = []
beforeAll(() => {
  vi.stubGlobal('WebSocket', WebSocket)
})
afterEach(() => {
  for (const close of closers.splice(0)) close()
})

const urlOf = (server: Server | WebSocketServer): string =>
  `http://127.0.0.1:${(server.address() as AddressInfo).port}/`

async function listen<T extends Server | WebSocketServer>(server: T): Promise<T> {
  // Registered before the wait, so `afterEach` closes the server even if it never starts
  // listening.
  closers.push(() => server.close())
  await new Promise(resolve => server.once('listening', resolve))
  return server
}

it('accepts a node whose block socket opens, and closes the socket', async () => {
  const node = await listen(new WebSocketServer({ host: '127.0.0.1', port: 0, path: '/subscriptions/beat2' }))
  // Set up before the check starts, so the connection can't be missed; a socket left open would
  // keep the test waiting until it times out.
  const closed = new Promise(resolve => node.on('connection', socket => socket.on('close', resolve)))
  await expect(ConnectionUtils.verifyWebSocketConnection(urlOf(node))).resolves.toBeUndefined()
  await closed
})

it('tells a refusing host from a silent one', async () => {
  // A bare TCP server accepts the connection but never answers the WebSocket handshake, so only
  // the timer can end the attempt.
  const silent = await listen(createServer().listen(0, '127.0.0.1'))
  const url = urlOf(silent)
  await expect(ConnectionUtils.verifyWebSocketConnection(url, 50)).rejects.toBe('Node timed out')
  silent.close()
  await expect(ConnectionUtils.verifyWebSocketConnection(url)).rejects.toBe('Failed to test WS connection')
  await expect(ConnectionUtils.verifyWebSocketConnection('nonsense')).rejects.toBe(
    'Failed to test WS connection',
  )
})
