import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import path from 'node:path'
import { type Font, parse } from 'opentype.js'
import { INDIGO, LAVENDER, LIME, VIOLET, WHITE } from './colours'

/** A drawing: what stands inside the root, and the box that it is drawn in. */
export interface Drawing {
  width: number
  height: number
  body: string
}

const require = createRequire(__filename)
const fonts = new Map<string, Font>()

function face(name: string): Font {
  const file = path.resolve(__dirname, '../../src/Assets/Fonts', `${name}.ttf`)
  const font = fonts.get(name) ?? parse(new Uint8Array(readFileSync(file)).buffer)
  fonts.set(name, font)
  return font
}

interface LetteringOptions {
  x: number
  /** The baseline. */
  y: number
  size: number
  font?: string
  anchor?: 'start' | 'middle' | 'end'
  /** Extra space between letters, as a part of the size. */
  spacing?: number
  /** Makes the letters smaller until they fit. */
  maxWidth?: number
}

/** Words as outlines, so that a drawing needs no font. */
export function lettering(text: string, options: LetteringOptions): string {
  const {
    x,
    y,
    font = 'Rubik/Rubik-SemiBold',
    anchor = 'start',
    spacing = 0,
    maxWidth = Number.POSITIVE_INFINITY,
  } = options
  const type = face(font)
  const glyphs = [...text].map(letter => type.charToGlyph(letter))
  // As parts of the letter size.
  const advances = glyphs.map((glyph, i) => {
    const next = glyphs[i + 1]
    const kerning = next ? type.getKerningValue(glyph, next) / type.unitsPerEm + spacing : 0
    return (glyph.advanceWidth ?? 0) / type.unitsPerEm + kerning
  })
  const length = advances.reduce((sum, advance) => sum + advance, 0)
  const size = Math.min(options.size, maxWidth / length)
  let at = x - length * size * { start: 0, middle: 0.5, end: 1 }[anchor]
  return glyphs
    .map((glyph, i) => {
      const outline = glyph.getPath(at, y, size).toPathData(2)
      at += advances[i]! * size
      return outline
    })
    .join('')
}

/** A pictogram of the open icon set, drawn as strokes into a square around its centre. */
export function pictogram(
  name: string,
  x: number,
  y: number,
  size: number,
  colour: string,
  weight = 2,
): string {
  const file = path.join(path.dirname(require.resolve('lucide-static/package.json')), 'icons', `${name}.svg`)
  const shapes =
    readFileSync(file, 'utf8').match(/<(path|circle|ellipse|rect|line|polyline|polygon)\s[^>]*\/>/g) ?? []
  const scale = size / 24
  return `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${scale})" stroke="${colour}" stroke-width="${weight}" stroke-linecap="round" stroke-linejoin="round" fill="none">${shapes.join('')}</g>`
}

type Stop = readonly [offset: number, colour: string, opacity?: number]

export const gradient = (
  id: string,
  stops: readonly Stop[],
  from = '0 0',
  to = '1 1',
  units = '',
): string => {
  const [x1, y1] = from.split(' ')
  const [x2, y2] = to.split(' ')
  return `<linearGradient id="${id}" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"${units ? ` gradientUnits="${units}"` : ''}>${stops
    .map(
      ([at, colour, opacity]) =>
        `<stop offset="${at}" stop-color="${colour}"${opacity === undefined ? '' : ` stop-opacity="${opacity}"`}/>`,
    )
    .join('')}</linearGradient>`
}

/** The shades that all illustrations share; light falls from the top left. */
export const SHADES = `<defs>${[
  gradient('body', [
    [0, LAVENDER],
    [0.5, VIOLET],
    [1, INDIGO],
  ]),
  gradient('deep', [
    [0, INDIGO],
    [1, '#3A1FAF'],
  ]),
  gradient('lime', [
    [0, '#F1FCC6'],
    [0.55, LIME],
    [1, '#B9D651'],
  ]),
  gradient('paper', [
    [0, WHITE],
    [1, '#DDD6F8'],
  ]),
].join('')}</defs>`

/** The soft ground that an illustration stands on; it works on both themes. */
export const backdrop = (cx: number, cy: number, r: number): string =>
  `<circle cx="${cx}" cy="${cy}" r="${r}" fill="${VIOLET}" fill-opacity="0.16"/><circle cx="${cx}" cy="${cy}" r="${r * 0.74}" fill="${VIOLET}" fill-opacity="0.14"/>`

export const shadow = (cx: number, cy: number, rx: number): string =>
  `<ellipse cx="${cx}" cy="${cy}" rx="${rx}" ry="${rx * 0.09}" fill="${INDIGO}" fill-opacity="0.28"/>`

/** A four-pointed glint. */
export const glint = (x: number, y: number, r: number, colour: string = LIME): string => {
  const w = r * 0.22
  return `<path d="M${x} ${y - r}Q${x + w} ${y - w} ${x + r} ${y}Q${x + w} ${y + w} ${x} ${y + r}Q${x - w} ${y + w} ${x - r} ${y}Q${x - w} ${y - w} ${x} ${y - r}Z" fill="${colour}"/>`
}

export const MARK_LINE =
  'M90 736V374.75A284.75 284.75 0 0 1 659.5 374.75V451.25A284.75 284.75 0 0 0 1229 451.25V90'

/** The app's mark, 1319 by 826 units, moved and scaled to a width around a centre. */
export const mark = (x: number, y: number, width: number, colour: string, coin = colour): string => {
  const scale = width / 1319
  return `<g transform="translate(${x - width / 2} ${y - 413 * scale}) scale(${scale})"><path d="${MARK_LINE}" stroke="${colour}" stroke-width="180" stroke-linecap="round" fill="none"/><circle cx="944.25" cy="346.3" r="112" fill="${coin}"/></g>`
}

export const coin = (x: number, y: number, r: number): string =>
  `<circle cx="${x + r * 0.1}" cy="${y + r * 0.12}" r="${r}" fill="#9DBB3C"/><circle cx="${x}" cy="${y}" r="${r}" fill="url(#lime)"/><circle cx="${x}" cy="${y}" r="${r * 0.78}" stroke="#9DBB3C" stroke-width="${r * 0.07}" fill="none"/>${mark(x, y, r * 0.92, '#5E7A12')}`

export const toSvg = ({ width, height, body }: Drawing, size = ''): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ${size || `width="${width}" height="${height}"`} viewBox="0 0 ${width} ${height}" fill="none">${body}</svg>`
