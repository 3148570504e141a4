import { toBase64 } from '../base64'
import { readDataAddress } from '../dataAddress'
import { measureDataPhoto } from '../photos'
import { type Cost, countSvg } from './countSvg'
import { dressSvg } from './dressSvg'
import { parseSvg } from './parseSvg'
import { Budget, HostileSvg, readSvg, takePhotos } from './readSvg'
import { writeSvg } from './writeSvg'

/** Documents within documents. */
const DEEPEST = 3

interface Picture extends Cost {
  address: string
}

function redraw(bytes: Uint8Array, depth: number, budget: Budget): Cost & { text: string } {
  const { text, photos } = takePhotos(readSvg(bytes))
  const tree = parseSvg(text)
  const pictures: Picture[] = []
  const known = new Map<string, string | undefined>()

  const judge = (link: string): Picture | undefined => {
    const address = photos[Number(/^photo:(\d+)$/.exec(link)?.[1])] ?? link
    const photo = measureDataPhoto(address)
    if (photo) return { ...photo, shapes: 5 }
    if (depth === DEEPEST || !/^data:image\/svg/i.test(address)) return undefined
    const { text: inner, shapes, pixels } = redraw(readDataAddress(address), depth + 1, budget)
    return {
      address: `data:image/svg+xml;base64,${toBase64(new TextEncoder().encode(inner))}`,
      shapes,
      pixels,
    }
  }

  const judgeOrLeaveOut = (link: string): Picture | undefined => {
    try {
      return judge(link)
    } catch (cause) {
      if (cause instanceof HostileSvg) throw cause
      return undefined
    }
  }

  const readPicture = (link: string): string | undefined => {
    if (!known.has(link)) {
      const picture = judgeOrLeaveOut(link)
      known.set(link, picture && `photo:${pictures.push(picture) - 1}`)
    }
    return known.get(link)
  }
  const byName = dressSvg(tree, readPicture, budget)
  const cost = countSvg(tree.svg, byName, pictures, budget)
  return { ...cost, text: writeSvg(tree.svg, pictures) }
}

/**
 * Writes a stranger's drawing anew, with nothing in it but what is known and can be drawn without stopping the phone.
 * Fails where too much is left: a few letters may ask for thousands of millions of shapes.
 */
export const redrawSvg = (bytes: Uint8Array): string => redraw(bytes, 0, new Budget()).text
