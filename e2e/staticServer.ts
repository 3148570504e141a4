/*
 * Serves a folder over HTTP on a free local port, for a web bundle that needs its routes answered.
 * The returned object holds the address to open and a `stop` to await when done.
 */
import { readFile } from 'node:fs/promises'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import path from 'node:path'
import { LOCALNET_PLACEHOLDER } from './webFolder'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.wasm': 'application/wasm',
  '.ttf': 'font/ttf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
}

/**
 * Serves an exported web bundle; any unknown address is the app itself. A bundle that was built with the
 * placeholder for the local network's address gets the real one.
 */
export async function serveFolder(folder: string, { localnetUrl }: { localnetUrl?: string } = {}) {
  const read = async (file: string) => {
    if (!localnetUrl || path.extname(file) !== '.js') return readFile(file)
    return (await readFile(file, 'utf8')).replaceAll(LOCALNET_PLACEHOLDER, localnetUrl)
  }
  const server = createServer(async (request, response) => {
    const name = decodeURIComponent((request.url ?? '/').split('?')[0] ?? '/')
    const file = path.join(folder, path.normalize(name))
    // A path without an extension, such as /wallets/1, gets index.html so that the app can route
    // it. A missing /a.js gives 404.
    const wanted = path.extname(file) ? file : path.join(folder, 'index.html')
    try {
      // Read before the header is written, so a failure can still become a 404.
      const body = await read(wanted)
      response.writeHead(200, { 'content-type': types[path.extname(wanted)] ?? 'application/octet-stream' })
      response.end(body)
    } catch {
      response.writeHead(404).end()
    }
  })
  // Port 0 lets the system choose, so the port is known after listening has begun.
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
  const { port } = server.address() as AddressInfo
  return {
    url: `http://127.0.0.1:${port}`,
    stop: () => new Promise<void>(resolve => server.close(() => resolve())),
  }
}
