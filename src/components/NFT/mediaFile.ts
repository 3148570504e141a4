/** Endings of what can be saved. A stranger names the type: it never gets into a path. */
const EXTENSIONS: Record<string, string | undefined> = {
  'image/jpeg': 'jpg',
  'image/jpg': 'jpg',
  'image/png': 'png',
  'image/gif': 'gif',
  'image/webp': 'webp',
  'image/bmp': 'bmp',
  'image/tiff': 'tiff',
  'image/svg+xml': 'svg',
  'video/mp4': 'mp4',
  'video/webm': 'webm',
  'video/quicktime': 'mov',
}

const LONGEST_NAME = 80

/** Fails for a type that no album takes. */
export function mediaFile(mimeType: string, name: string) {
  const [type = ''] = mimeType.toLowerCase().split(';')
  const mime = type.trim()
  const extension = EXTENSIONS[mime]
  if (!extension) throw new Error('Media type is unsupported')
  const plain = name.replace(/[^\p{L}\p{N} _#()-]+/gu, ' ').trim()
  return { mime, extension, name: plain.slice(0, LONGEST_NAME) || 'Nembra NFT' }
}
