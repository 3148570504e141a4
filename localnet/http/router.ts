import type { IncomingMessage } from 'node:http'

export interface Request {
  method: string
  path: string
  params: Record<string, string>
  query: URLSearchParams
  /** Parsed JSON, the text of one in several parts, or undefined without a body. */
  body: unknown
  /** What stands behind "Bearer". */
  token?: string | undefined
}

export interface Reply {
  status: number
  headers?: Record<string, string>
  /** Bytes and text go out as they stand, anything else as JSON. */
  body: unknown
}

/** A plain result is a successful JSON answer. */
export type Handler = (request: Request) => unknown

/** Keys are a method and a path, whose `:name` segments become parameters: "GET /blocks/:revision". */
export type Routes = Record<string, Handler>

export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message)
  }
}

const replies = new WeakSet<object>()

export function reply(status: number, body: unknown, headers?: Record<string, string>): Reply {
  const answer: Reply = { status, body, ...(headers ? { headers } : {}) }
  replies.add(answer)
  return answer
}

const isReply = (value: unknown): value is Reply =>
  typeof value === 'object' && value !== null && replies.has(value)

/** Puts the same path before each route. */
export const under = (prefix: string, routes: Routes): Routes =>
  Object.fromEntries(
    Object.entries(routes).map(([route, handler]) => [route.replace(' ', ` ${prefix}`), handler]),
  )

export function createRouter(routes: Routes) {
  const table = Object.entries(routes).map(([route, handler]) => {
    const [method = '', path = ''] = route.split(' ')
    const names: string[] = []
    const pattern = path.replace(/[.*+?^${}()|[\]\\]/g, '\\$&').replace(/:(\w+)/g, (_, name: string) => {
      names.push(name)
      return '([^/]+)'
    })
    return { method, handler, names, pattern: new RegExp(`^${pattern}$`) }
  })

  return async (request: Omit<Request, 'params'>): Promise<Reply> => {
    for (const { method, handler, names, pattern } of table) {
      // Whoever sends an answer leaves out the body of one that was asked for only its headers.
      const asked = request.method === 'HEAD' ? 'GET' : request.method
      const match = method === asked ? pattern.exec(request.path) : null
      if (!match) continue
      const params = Object.fromEntries(names.map((name, i) => [name, match[i + 1] ?? '']))
      const result = await handler({ ...request, params })
      return isReply(result) ? result : { status: 200, body: result }
    }
    throw new HttpError(404, `nothing at ${request.method} ${request.path}`)
  }
}

const MAX_BODY = 4 * 1024 * 1024

export async function readBody(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = []
  let size = 0
  for await (const chunk of request) {
    size += chunk.length
    if (size > MAX_BODY) throw new HttpError(413, 'body too large')
    chunks.push(chunk)
  }
  if (size === 0) return undefined
  const text = Buffer.concat(chunks).toString('utf8')
  if (request.headers['content-type']?.startsWith('multipart/')) return text
  try {
    return JSON.parse(text)
  } catch {
    throw new HttpError(400, 'body: not valid JSON')
  }
}
