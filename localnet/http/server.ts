/*
 * Serves the given routes over HTTP and lets tests disturb the traffic. A request passes the check
 * for a stopped service, then the CORS preflight, then the faults, and only after these is its
 * body read and routed. An upgrade passes the same stop and fault checks before onUpgrade gets its
 * socket. Replies and errors go out through send, which also handles ranges and HEAD.
 */
import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http'
import type { Duplex } from 'node:stream'
import { type Faults, isControl } from './Faults'
import { createRouter, HttpError, type Reply, type Routes, readBody } from './router'

const CORS = {
  'access-control-allow-origin': '*',
  'access-control-expose-headers': 'x-morvekest-ver',
}
const PREFLIGHT = {
  ...CORS,
  'access-control-allow-methods': 'GET, HEAD, POST, PUT, DELETE',
  'access-control-allow-headers': 'authorization, content-type, range, x-project-id',
  'access-control-max-age': '600',
}

export interface ServerOptions {
  routes: Routes
  faults: Faults
  /** Whether the service behind an address is stopped, as if its machine were down. */
  isStopped(path: string): boolean
  /** Takes over a connection that asks for a socket. */
  onUpgrade?(request: IncomingMessage, socket: Duplex, head: Buffer): void
}

/** Plain HTTP, open to browsers of any origin: it holds nothing worth protecting. */
export function createHttpServer({ routes, faults, isStopped, onUpgrade }: ServerOptions): Server {
  const route = createRouter(routes)

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const address = request.url ?? '/'
    const method = request.method ?? 'GET'
    const [path = '/', search = ''] = address.split('?')
    if (isStopped(path)) {
      request.socket.destroy()
      return
    }
    if (method === 'OPTIONS') {
      response.writeHead(204, PREFLIGHT).end()
      return
    }
    // Control addresses skip the faults, so a fault that matches everything can't shut out the
    // calls that would lift it.
    const fault = isControl(address) ? undefined : await faults.meet(method, address)
    // Nothing is written and the socket stays open, so the client waits until its own timeout.
    if (fault === 'silent') return
    if (fault === 'drop') {
      request.socket.destroy()
      return
    }
    if (fault) {
      send(request, response, fault)
      return
    }
    const body = await readBody(request)
    const query = new URLSearchParams(search)
    const [, token] = /^Bearer (.+)$/.exec(request.headers.authorization ?? '') ?? []
    send(request, response, await route({ method, path: decodePath(path), query, body, token }))
  }

  const server = createServer((request, response) => {
    answer(request, response).catch((error: unknown) => {
      // After the headers are out, a second writeHead would throw inside this handler and end as
      // an unhandled rejection.
      if (response.headersSent) return
      if (error instanceof HttpError) {
        send(request, response, { status: error.status, body: error.message })
        return
      }
      console.error(`${request.method} ${request.url}`, error)
      send(request, response, { status: 500, body: 'internal error' })
    })
  })

  server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const address = request.url ?? '/'
    // An 'error' event without a listener would bring down the whole process.
    socket.on('error', () => socket.destroy())
    if (!onUpgrade || isStopped(address.split('?')[0] ?? '/')) {
      socket.destroy()
      return
    }
    void faults.meet('GET', address).then(fault => {
      if (fault === 'silent') return
      // A fault that holds a reply also just closes the socket here, since no HTTP answer is
      // written to an upgrade.
      if (fault) socket.destroy()
      else onUpgrade(request, socket, head)
    })
  })
  return server
}

/** The part of a file that a player asks for, which doesn't load films whole. */
function readRange({ headers }: IncomingMessage, size: number) {
  // With a size of 1000, "bytes=200-" gives 200 to 999 and "bytes=200-5000" is cut to the same
  // end. "bytes=1000-" starts past the end and "bytes=-500" doesn't match, so both get the whole
  // body with status 200.
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '') ?? []
  const start = Number(first)
  const end = Math.min(last ? Number(last) : size - 1, size - 1)
  return first && start <= end ? { start, end } : undefined
}

function send(request: IncomingMessage, response: ServerResponse, { status, body, headers }: Reply): void {
  const isRaw = typeof body === 'string' || body instanceof Uint8Array
  // JSON.stringify gives undefined for an undefined body, which Buffer.from would refuse, so such
  // a reply is sent empty.
  const bytes = Buffer.from(isRaw ? body : (JSON.stringify(body) ?? ''))
  const range = status === 200 ? readRange(request, bytes.length) : undefined
  // The end of a range is inclusive, that of subarray is not.
  const sent = range ? bytes.subarray(range.start, range.end + 1) : bytes
  response.writeHead(range ? 206 : status, {
    'content-type': isRaw ? 'text/plain; charset=utf-8' : 'application/json',
    'content-length': sent.length,
    'accept-ranges': 'bytes',
    ...(range && { 'content-range': `bytes ${range.start}-${range.end}/${bytes.length}` }),
    // Tests change answers between two requests for the same address.
    'cache-control': 'no-store',
    ...CORS,
    ...headers,
  })
  // HEAD still tells the content-length that a GET would have.
  response.end(request.method === 'HEAD' ? undefined : sent)
}

function decodePath(path: string): string {
  // A broken escape such as "%zz" makes decodeURIComponent throw, which would otherwise be
  // answered as a 500.
  try {
    return decodeURIComponent(path)
  } catch {
    throw new HttpError(400, 'path: not valid')
  }
}
