import { imageSize } from 'image-size'
import { fromBase64 } from './base64'
import { splitDataAddress } from './dataAddress'
import { resolveMimeTypeFromRawData } from './mimeTypes'

/** Each takes four bytes once the picture is unpacked. */
export const MOST_PIXELS = 100_000_000
/** Letters of encoded data that tell what a photo is. */
const START = 80_000
const END = 200

function measure(bytes: Uint8Array) {
  try {
    return imageSize(bytes)
  } catch {
    return undefined
  }
}

export interface Photo {
  /** As its bytes tell it, whatever the server says. */
  type: string
  pixels: number
}

/** A photo or another picture of points; nothing for drawings and unknown files. Fails for huge ones. */
export function measurePhoto(start: Uint8Array, end: Uint8Array): Photo | undefined {
  const size = measure(start)
  // Drawings have no points of their own.
  const pixels = size && size.type !== 'svg' ? size.width * size.height : 0
  if (pixels > MOST_PIXELS) throw new Error('Picture is too large')
  const signed = resolveMimeTypeFromRawData(start)
  const type = signed ?? (size?.type && `image/${size.type}`)
  // Some readers look for a drawing at the end of the file first.
  const isDrawing = type?.startsWith('image/svg') || String.fromCharCode(...end).includes('</svg')
  return isDrawing || !type ? undefined : { type, pixels }
}

/** The same for a photo that lies in its address. It is drawn from the text it came in. */
export function measureDataPhoto(address: string): (Photo & { address: string }) | undefined {
  const parts = splitDataAddress(address)
  if (!parts?.isBase64 || parts.text.includes('%')) return undefined
  const text = parts.text.replace(/\s+/g, '')
  // Only its ends are decoded here, and it is written into documents as it is.
  if (/[^\w+/=]/.test(text)) return undefined
  const end = Math.max(0, Math.floor((text.length - 2 * END) / 4) * 4)
  const photo = measurePhoto(fromBase64(text.slice(0, START)), fromBase64(text.slice(end)))
  return photo && { ...photo, address: `data:${photo.type};base64,${text}` }
}
