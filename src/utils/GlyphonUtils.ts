/*
 * Draws a picture from the hash of an address. Bytes 0 to 2 choose the colours, and the next 28
 * decide the cells of a grid of 7 by 7. Four columns are computed and mirrored around the middle
 * one.
 */
import { keccak256 } from '@/chainkit/hash'

const ROWS = 7
const HALF = 4
const CELL = 12
const MARGIN = 8

/**
 * Hue is in degrees, the others run from 0 to 1. Hue 0, saturation 1 and lightness 0.5 give levels
 * 1, 0 and 0: "#ff0000".
 */
function toHexColour(hue: number, saturation: number, lightness: number): string {
  const channel = (n: number): string => {
    const k = (n + hue / 30) % 12
    const reach = saturation * Math.min(lightness, 1 - lightness)
    const level = lightness - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1))
    return Math.round(level * 255)
      .toString(16)
      .padStart(2, '0')
  }
  return `#${channel(0)}${channel(8)}${channel(4)}`
}

/**
 * The identicon of an address as an SVG document: a mirrored pattern in two colours. People learn to
 * know their accounts by it, so the drawing must not change.
 */
function getGlyphonImgSrc(address: string): string {
  // Lower case comes first, so that "0X" is removed too and every spelling gives the same picture.
  const seed = keccak256(address.toLowerCase().replace(/^0x/, ''))
  const byte = (i: number): number => seed[i] ?? 0
  const hue = ((byte(0) * 256 + byte(1)) / 65_536) * 360
  const background = toHexColour(hue, 0.55, 0.88)
  const colours = [toHexColour(hue, 0.65, 0.4), toHexColour((hue + 90 + byte(2) / 1.4) % 360, 0.7, 0.5)]
  const cells: string[] = []
  for (let i = 0; i < ROWS * HALF; i++) {
    const kind = byte(3 + i) % 4
    const colour = kind === 0 ? colours[1] : colours[0]
    // Kinds 2 and 3 stay blank, about half of the cells.
    if (kind > 1) continue
    const column = i % HALF
    const y = MARGIN + Math.floor(i / HALF) * CELL
    // Column 0 is repeated at 6. Column 3 mirrors onto itself, and the set keeps it from being
    // drawn twice.
    for (const place of new Set([column, ROWS - 1 - column])) {
      const x = MARGIN + place * CELL
      cells.push(`<rect x="${x}" y="${y}" width="${CELL}" height="${CELL}" fill="${colour}"/>`)
    }
  }
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><rect width="100" height="100" fill="${background}"/>${cells.join('')}</svg>`
}

export const GlyphonUtils = { getGlyphonImgSrc }
