/*
 * Sends REST requests to one node and hands back the parsed JSON. `http` joins the trimmed base
 * address, the path and the query, then runs the fetch under `fetchWithin`, whose signal reaches
 * the request. An answer outside the 2xx range becomes a `NodeError` with its status and text.
 */
import { fetchWithin } from '@/platform/fetchWithin'

export interface HttpParams {
  query?: Record<string, string>
  headers?: Record<string, string>
  /** Sent as JSON. */
  body?: unknown
  signal?: AbortSignal
}

/** The node answered, and refused. */
export class NodeError extends Error {
  override readonly name = 'NodeError'

  constructor(
    readonly status: number,
    /** The node's own words. */
    readonly reply: string,
  ) {
    super(`Node answered ${status}: ${reply.slice(0, 300)}`)
  }
}

const TIMEOUT = 20_000

/** One node's REST interface. Subclasses may amend the parameters of every request. */
export class SimpleNet {
  readonly baseUrl: string

  constructor(baseUrl: string) {
    // Trailing slashes go because `path` is appended as it stands, so it must bring its own
    // leading slash.
    this.baseUrl = baseUrl.replace(/\/+$/, '')
  }

  async http(method: 'GET' | 'POST', path: string, params: HttpParams = {}): Promise<unknown> {
    const { query, headers, body, signal } = params
    const search = query ? `?${new URLSearchParams(query)}` : ''
    const ask = async (within: AbortSignal): Promise<unknown> => {
      const response = await fetch(this.baseUrl + path + search, {
        method,
        headers: { ...(body === undefined ? {} : { 'Content-Type': 'application/json' }), ...headers },
        body: body === undefined ? undefined : JSON.stringify(body),
        signal: within,
      })
      // Read as text first, so that a refusal which isn't JSON still reaches `NodeError` whole.
      const text = await response.text()
      if (!response.ok) throw new NodeError(response.status, text.trim())
      return JSON.parse(text)
    }
    return fetchWithin(TIMEOUT, ask, signal)
  }
}
