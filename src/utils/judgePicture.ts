import { toBase64 } from './base64'
import { readDataAddress } from './dataAddress'
import { measureDataPhoto, measurePhoto } from './photos'
import { redrawSvg } from './svg/redrawSvg'

export interface JudgedPicture {
  bytes: Uint8Array
  type: string
}

/** Letters at the end that tell a drawing. */
const END = 200

/** What can be drawn of a picture without stopping the phone. Fails for any other file. */
export async function judgePicture(bytes: Uint8Array): Promise<JudgedPicture> {
  const photo = measurePhoto(bytes, bytes.subarray(-END))
  if (photo) return { bytes, type: photo.type }
  return { bytes: new TextEncoder().encode(await redrawSvg(bytes)), type: 'image/svg+xml' }
}

/** The same for a picture that lies in its address. */
export async function judgeDataPicture(address: string): Promise<string> {
  const photo = measureDataPhoto(address)
  if (photo) return photo.address
  const { bytes, type } = await judgePicture(readDataAddress(address))
  return `data:${type};base64,${toBase64(bytes)}`
}
