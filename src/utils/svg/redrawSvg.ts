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

async function redraw(bytes: Uint8Array, depth: number, budget: Budget): Promise<Cost & { text: string }> {
  const { text, photos } = takePhotos(readSvg(bytes))
  budget.read(text)
  const tree = await parseSvg(text, budget)
  const pictures: Picture[] = []
  const known = new Map<string, string | undefined>()

  const judge = async (link: string): Promise<Picture | undefined> => {
    // Some photos take milliseconds to measure, and browsers as long to begin with a drawing.
    budget.spend(3000)
    const address = photos[Number(/^photo:(0|[1-9]\d*)$/.exec(link)?.[1])] ?? link
    const photo = measureDataPhoto(address)
    if (photo) return { ...photo, shapes: 5 }
    if (depth === DEEPEST || !/^data:image\/svg/i.test(address)) return undefined
    const { text: inner, shapes, pixels } = await redraw(readDataAddress(address), depth + 1, budget)
    return {
      address: `data:image/svg+xml;base64,${toBase64(new TextEncoder().encode(inner))}`,
      shapes,
      pixels,
    }
  }

  const judgeOrLeaveOut = async (link: string): Promise<Picture | undefined> => {
    try {
      return await judge(link)
    } catch (cause) {
      if (cause instanceof HostileSvg) throw cause
      return undefined
    }
  }

  const readPicture = async (link: string): Promise<string | undefined> => {
    if (!known.has(link)) {
      const picture = await judgeOrLeaveOut(link)
      known.set(link, picture && `photo:${pictures.push(picture) - 1}`)
    }
    return known.get(link)
  }
  const byName = await dressSvg(tree, readPicture, budget)
  const cost = countSvg(tree.svg, byName, pictures, budget)
  return { ...cost, text: writeSvg(tree.svg, pictures) }
}

/**
 * Writes a stranger's drawing anew, with nothing in it but what is known and can be drawn without stopping the phone.
 * Fails where too much is left: a few letters may ask for thousands of millions of shapes.
 */
export async function redrawSvg(bytes: Uint8Array): Promise<string> {
  return (await redraw(bytes, 0, new Budget())).text
}
