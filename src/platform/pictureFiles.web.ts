import type { PictureFile } from './pictureFiles'

export type { PictureFile }

/** The browser keeps what it loaded, and hands it out as if it came from the server. */
export async function findPicture(_address: string): Promise<string | undefined> {
  return undefined
}

export async function keepPicture(_address: string, { bytes, type }: PictureFile): Promise<string> {
  return URL.createObjectURL(new Blob([bytes as BlobPart], { type }))
}

/** The bytes stay in memory until then. */
export function releasePicture(uri: string): void {
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri)
}
