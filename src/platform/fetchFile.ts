import { fetchWithin } from './fetchWithin'
import { streamingFetch } from './streamingFetch'

interface Limits {
  /** Bytes. */
  size: number
  /** Milliseconds, for the whole file. */
  time: number
  headers?: Record<string, string>
  signal?: AbortSignal
}

export interface FetchedFile {
  bytes: Uint8Array
  /** As the server names it, without parameters. */
  type: string
}

function join(parts: Uint8Array[], size: number): Uint8Array {
  const bytes = new Uint8Array(size)
  let place = 0
  for (const part of parts) {
    bytes.set(part, place)
    place += part.length
  }
  return bytes
}

/** Reads a file of a stranger, and stops where it turns out too large: nobody knows what it will send. */
export const fetchFile = (url: string, { size: most, time, headers = {}, signal: outer }: Limits) =>
  fetchWithin(
    time,
    async (signal): Promise<FetchedFile> => {
      const response = await streamingFetch(url, { headers, signal })
      if (!response.ok) throw new Error(`Status ${response.status}`)
      const reader = response.body?.getReader()
      const parts: Uint8Array[] = []
      let size = 0
      for (;;) {
        const part = await reader?.read()
        if (!part?.value) break
        size += part.value.length
        if (size > most) throw new Error(`Image size exceeds the maximum allowed size of ${most} bytes.`)
        parts.push(part.value)
      }
      const [type = ''] = (response.headers.get('content-type') ?? '').split(';')
      return { bytes: join(parts, size), type: type.trim().toLowerCase() }
    },
    outer,
  )
