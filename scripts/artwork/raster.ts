import sharp from 'sharp'
import { type Drawing, toSvg } from './svg'

/** A PNG of the drawing at a width in pixels. `colours` limits the palette, which keeps flat drawings small. */
export async function toPng(drawing: Drawing, width: number, colours?: number): Promise<Buffer> {
  const height = Math.round((width * drawing.height) / drawing.width)
  const svg = toSvg(drawing, `width="${width}" height="${height}"`)
  const options = colours ? { palette: true, colours, dither: 0.5, effort: 10 } : {}
  return sharp(Buffer.from(svg))
    .png({ compressionLevel: 9, ...options })
    .toBuffer()
}

export const toDataUri = (png: Buffer): string => `data:image/png;base64,${png.toString('base64')}`
