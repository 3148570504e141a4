/** Enough for a code that fills a good part of the picture. */
const WIDEST = 640

let canvas: HTMLCanvasElement | undefined

/** The text of a QR code in the video's present picture. Few browsers can tell by themselves. */
export async function readCode(video: HTMLVideoElement): Promise<string | undefined> {
  if (!video.videoWidth) return undefined
  const { default: decode } = await import('jsqr')
  const scale = Math.min(1, WIDEST / video.videoWidth)
  const width = Math.round(video.videoWidth * scale)
  const height = Math.round(video.videoHeight * scale)
  canvas ??= document.createElement('canvas')
  canvas.width = width
  canvas.height = height
  const context = canvas.getContext('2d', { willReadFrequently: true })
  if (!context) return undefined
  context.drawImage(video, 0, 0, width, height)
  return decode(context.getImageData(0, 0, width, height).data, width, height)?.data || undefined
}
