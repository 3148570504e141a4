import { FetchTimeout, fetchWithin } from '@/platform/fetchWithin'

export type HttpFailure = 'unreachable' | 'timeout' | 'refused' | 'malformed'

/**
 * A service that was asked and gave nothing usable. Its texts never quote the request: crash reports get
 * them, and addresses or signed transactions must not get there.
 */
export class HttpError extends Error {
  override readonly name = 'HttpError'

  constructor(
    readonly kind: HttpFailure,
    message: string,
    readonly status?: number,
    /** The service's own words. */
    readonly reply?: string,
  ) {
    super(message)
  }
}

export interface HttpRequest {
  method?: 'GET' | 'POST' | 'PUT' | 'DELETE'
  /** Sent as JSON. */
  data?: unknown
  headers?: Record<string, string>
  /** Milliseconds. */
  timeout?: number
  signal?: AbortSignal
}

/** What a schema of the library does here: the first screen needs an answer before it can wait for that. */
export interface AnswerSchema<T> {
  safeParse(
    body: unknown,
  ):
    | { success: true; data: T }
    | { success: false; error: { issues: { path: PropertyKey[]; message: string }[] } }
}

const TIMEOUT = 30_000

async function fetchText(url: string, request: HttpRequest): Promise<string> {
  const { method = 'GET', data, headers, timeout = TIMEOUT, signal } = request
  const exchange = async (within: AbortSignal): Promise<string> => {
    const response = await fetch(url, {
      method,
      headers: { ...(data === undefined ? {} : { 'Content-Type': 'application/json' }), ...headers },
      body: data === undefined ? undefined : JSON.stringify(data),
      signal: within,
    })
    const text = await response.text()
    if (response.ok) return text
    const reply = text.trim().slice(0, 500)
    throw new HttpError('refused', `Status ${response.status}: ${reply}`, response.status, reply)
  }
  try {
    return await fetchWithin(timeout, exchange, signal)
  } catch (cause) {
    if (cause instanceof HttpError) throw cause
    if (cause instanceof FetchTimeout) throw new HttpError('timeout', cause.message)
    throw new HttpError('unreachable', 'The service could not be reached')
  }
}

/** The parsed body, once it has the form that the caller relies on. Never retried by itself. */
export async function requestJson<T>(
  url: string,
  schema: AnswerSchema<T>,
  request: HttpRequest = {},
): Promise<T> {
  const text = await fetchText(url, request)
  let body: unknown
  try {
    body = JSON.parse(text)
  } catch {
    throw new HttpError('malformed', 'The answer is no JSON')
  }
  const result = schema.safeParse(body)
  if (result.success) return result.data
  const [issue] = result.error.issues
  throw new HttpError('malformed', `Unexpected answer at "${issue?.path.join('.')}": ${issue?.message}`)
}
