/*
 * Guards the icon font against gaps: it parses the built TTF and lists the names in the icon map
 * whose code point leads to a glyph without drawing commands.
 */
import { readFileSync } from 'node:fs'
import path from 'node:path'
import { parse } from 'opentype.js'
import { expect, it } from 'vitest'
import { designSystemIconMap } from '../../src/Assets/Icons/glyphMap'

it('draws something for every icon name', () => {
  const file = path.resolve(__dirname, '../../src/Assets/Fonts/DesignSystemIcons/DesignSystemIcons.ttf')
  const font = parse(new Uint8Array(readFileSync(file)).buffer)
  const empty = Object.entries(designSystemIconMap).filter(
    ([, codePoint]) => font.charToGlyph(String.fromCodePoint(codePoint)).getPath().commands.length === 0,
  )
  expect(empty).toEqual([])
  // A fixed count also shows names that vanish from the map, which the check above cannot miss.
  expect(Object.keys(designSystemIconMap)).toHaveLength(101)
})
