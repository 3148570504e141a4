/*
 * Downloads the address into memory chunk by chunk, reports progress on the way, and then passes
 * the whole to the browser as a named download.
 */
import type { MediaFile } from './saveMedia'

export type { MediaFile }

/** A browser has one place for whatever is saved. */
export async function saveMedia({ url, name, extension, onProgress, signal }: MediaFile): Promise<void> {
  const response = await fetch(url, { signal })
  if (!response.ok || !response.body) throw new Error(`Status ${response.status}`)
  // Without the header this is 0, since `Number(null)` is 0, and no progress is reported.
  const total = Number(response.headers.get('content-length'))
  const reader = response.body.getReader()
  const parts: BlobPart[] = []
  let received = 0
  for (;;) {
    const { value } = await reader.read()
    if (!value) break
    parts.push(value)
    received += value.length
    if (total > 0) onProgress(received / total)
  }
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob(parts))
  link.download = `${name}.${extension}`
  link.click()
  URL.revokeObjectURL(link.href)
}
