import { toDataUri, toPng } from '../artwork/raster'
import { SHADES } from '../artwork/svg'
import type { Json } from './lottie'

type Picture = readonly [width: number, height: number, body: string]

/** Pictures for a document's image layers, which ask for them as image_0, image_1 and so on. */
export async function embed(pictures: readonly Picture[]): Promise<Json[]> {
  return Promise.all(
    pictures.map(async ([w, h, body], i) => ({
      id: `image_${i}`,
      w,
      h,
      u: '',
      p: toDataUri(await toPng({ width: w, height: h, body: SHADES + body }, w)),
      e: 1,
    })),
  )
}
