import { imageSize } from 'image-size'
import { fromBase64, toBase64 } from './base64'
import { readDataAddress, splitDataAddress } from './dataAddress'
import { MediaUtils } from './MediaUtils'
import { judgeSvg } from './svg/judgeSvg'

export interface JudgedPicture {
  bytes: Uint8Array
  /** As its bytes tell it, whatever the server says. */
  type: string
}

/** Each takes four bytes once the picture is unpacked. */
const MOST_PIXELS = 100_000_000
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

/** The type of a photo or another picture of points; nothing for drawings and unknown files. Fails for huge ones. */
function photoType(start: Uint8Array, end: Uint8Array): string | undefined {
  const size = measure(start)
  if (size && size.width * size.height > MOST_PIXELS) throw new Error('Picture is too large')
  const signed = MediaUtils.resolveMimeTypeFromRawData(start)
  const type = signed ?? (size?.type && `image/${size.type}`)
  // Some readers look for a drawing at the end of the file first.
  const isDrawing = type?.startsWith('image/svg') || String.fromCharCode(...end).includes('</svg')
  return isDrawing ? undefined : type
}

/** Lets a picture pass that can be drawn without stopping the phone, and fails for any other file. */
export function judgePicture(bytes: Uint8Array): JudgedPicture {
  const type = photoType(bytes, bytes.subarray(-END))
  if (type) return { bytes, type }
  return { bytes: new TextEncoder().encode(judgeSvg(bytes)), type: 'image/svg+xml' }
}

/** The same for a picture that lies in its address. A photo is drawn from the text it came in. */
export function judgeDataPicture(address: string): string {
  const parts = splitDataAddress(address)
  if (parts?.isBase64 && !/[\s%]/.test(parts.text)) {
    const { text } = parts
    const end = Math.max(0, Math.floor((text.length - 2 * END) / 4) * 4)
    const type = photoType(fromBase64(text.slice(0, START)), fromBase64(text.slice(end)))
    if (type) return `data:${type};base64,${text}`
  }
  const { bytes, type } = judgePicture(readDataAddress(address))
  return `data:${type};base64,${toBase64(bytes)}`
}
