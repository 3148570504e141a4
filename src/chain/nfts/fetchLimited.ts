import { fetchWithin } from '@/platform/fetchWithin'
import { streamingFetch } from '@/platform/streamingFetch'
import { HttpError } from '../http'
import { MAX_IMAGE_SIZE, NFT_HTTP_TIMEOUT } from './limits'

interface File {
  bytes: Uint8Array
  /** As the server names it, without parameters. */
  type: string
}

const tooLarge = () => new Error(`Image size exceeds the maximum allowed size of ${MAX_IMAGE_SIZE} bytes.`)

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
export const fetchLimited = (url: string, headers: Record<string, string> = {}): Promise<File> =>
  fetchWithin(NFT_HTTP_TIMEOUT, async signal => {
    const response = await streamingFetch(url, { headers, signal })
    if (!response.ok) throw new HttpError('refused', `Status ${response.status}`, response.status)
    const reader = response.body?.getReader()
    const parts: Uint8Array[] = []
    let size = 0
    for (;;) {
      const part = await reader?.read()
      if (!part?.value) break
      size += part.value.length
      if (size > MAX_IMAGE_SIZE) throw tooLarge()
      parts.push(part.value)
    }
    const [type = ''] = (response.headers.get('content-type') ?? '').split(';')
    return { bytes: join(parts, size), type: type.trim().toLowerCase() }
  })
