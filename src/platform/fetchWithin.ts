/** The service said nothing, or not all of it, in time. */
export class FetchTimeout extends Error {
  override readonly name = 'FetchTimeout'
}

/**
 * Runs a request and the reading of its answer under one limit in milliseconds. It ends in time even if the
 * request ignores its signal, and nothing goes on loading after its end.
 */
export async function fetchWithin<T>(
  limit: number,
  exchange: (signal: AbortSignal) => Promise<T>,
  outer?: AbortSignal,
): Promise<T> {
  const abort = new AbortController()
  let timer: ReturnType<typeof setTimeout> | undefined
  let leave = () => {}
  try {
    return await new Promise<T>((resolve, reject) => {
      timer = setTimeout(() => reject(new FetchTimeout(`No answer within ${limit} ms`)), limit)
      leave = () => reject(new Error('Aborted'))
      if (outer?.aborted) return leave()
      outer?.addEventListener('abort', leave)
      exchange(abort.signal).then(resolve, reject)
    })
  } finally {
    clearTimeout(timer)
    outer?.removeEventListener('abort', leave)
    abort.abort()
  }
}
