/*
 * Empties the memory and disk caches of `expo-image` side by side; either failure rejects.
 */
import { Image } from 'expo-image'

export async function clearPictureCache(): Promise<void> {
  await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
}
