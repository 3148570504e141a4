import { readDataAddress } from '../dataAddress'
import { parseSvg } from './parseSvg'
import { HostileSvg, readSvg, withoutPhotos } from './readSvg'
import { weighSvg } from './weighSvg'

const MOST_WITHIN = 3

function weigh(text: string, depth: number): number {
  return weighSvg(parseSvg(withoutPhotos(text)), address => {
    if (/^data:(image\/(png|jpe?g|gif|webp)|font|application\/)/i.test(address)) return 5
    if (!/^data:image\/svg/i.test(address) || depth === MOST_WITHIN)
      throw new HostileSvg('Strange data within')
    const bytes = readDataAddress(address)
    // It is drawn as it stands there.
    if (/<\?(?!xml\s)|<!ENTITY|encoding=.(?!utf-8)/i.test(new TextDecoder().decode(bytes))) {
      throw new HostileSvg('Strange document within')
    }
    return weigh(readSvg(bytes), depth + 1)
  })
}

/**
 * The text of an SVG document that can be drawn without stopping the phone. Fails for any other: its few letters
 * may ask for thousands of millions of shapes.
 */
export function judgeSvg(bytes: Uint8Array): string {
  const text = readSvg(bytes)
  weigh(text, 0)
  return text
}
