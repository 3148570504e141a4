import { File, Paths } from 'expo-file-system'
import { Image } from 'expo-image'

export interface PictureFile {
  bytes: Uint8Array
  type: string
}

/** Only what was kept here, never what the cache once loaded by itself. */
const keyOf = (address: string) => `${address}#judged`

/** Where a picture lies that was kept before. */
export async function findPicture(address: string): Promise<string | undefined> {
  const path = await Image.getCachePathAsync(keyOf(address))
  return path ? `file://${path}` : undefined
}

/** Keeps the very bytes in the cache of pictures, which limits itself, and tells where a view finds them. */
export async function keepPicture(address: string, { bytes }: PictureFile): Promise<string> {
  const file = new File(Paths.cache, `picture-${Date.now()}-${Math.random().toString(36).slice(2)}`)
  try {
    file.write(bytes)
    await Image.writeToCacheAsync(file.uri, keyOf(address))
  } finally {
    if (file.exists) file.delete()
  }
  const kept = await findPicture(address)
  if (!kept) throw new Error('Picture not kept')
  return kept
}

/** The cache makes room by itself. */
export function releasePicture(_uri: string): void {}
