import { fetchFile } from '@/platform/fetchFile'
import { findPicture, keepPicture } from '@/platform/pictureFiles'
import { strangersUrl } from '@/utils/strangersUrl'

/** 30 MiB: large photos and films of many frames. */
const LARGEST = 31_457_280
/** Milliseconds. A large photo may take long on a poor connection. */
const LONGEST = 60_000

/**
 * Loads a picture that a stranger names, judges its bytes, and tells where a view finds these same bytes: a server
 * could answer a second request with something else. Fails where nothing may or can be drawn.
 */
export async function loadPicture(address: string, signal?: AbortSignal): Promise<string> {
  const url = strangersUrl(address)
  if (!url) throw new Error('Not an address to load')
  const kept = url.startsWith('data:') ? undefined : await findPicture(url)
  if (kept) return kept
  // Most screens never need it.
  const { judgeDataPicture, judgePicture } = await import('@/utils/judgePicture')
  if (url.startsWith('data:')) return judgeDataPicture(url)
  const { bytes } = await fetchFile(url, { size: LARGEST, time: LONGEST, signal })
  return keepPicture(url, await judgePicture(bytes))
}
