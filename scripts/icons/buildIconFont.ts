/** Compiles the icon font and its glyph map: `npx tsx scripts/icons/buildIconFont.ts`. */
import { copyFileSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import path from 'node:path'
import svg2ttf from 'svg2ttf'
import { type GlyphSource, glyphSources, type Shape } from './glyphSources'
import { createOutliner } from './outline'

const FAMILY = 'DesignSystemIcons'
/**
 * A multiple of the 24-unit grid: one grid unit becomes 40 font units.
 */
const UNITS_PER_EM = 960
// Puts an icon that stands in a line of text at the middle of its capitals.
const DESCENT = 130
/**
 * Lies in Unicode's Private Use Area, so no glyph takes the place of a real character.
 */
const FIRST_CODE_POINT = 0xe900

const root = path.resolve(__dirname, '../..')
const iconSet = path.dirname(createRequire(__filename).resolve('lucide-static/package.json'))
const setNodes: Record<string, Shape[]> = JSON.parse(
  readFileSync(path.join(iconSet, 'icon-nodes.json'), 'utf8'),
)

/**
 * Our own drawings pass through unchanged; a name is looked up in the node table, then read from
 * its SVG file. The file is read in both cases, so a name without one stops the build.
 */
function shapesOf(source: GlyphSource): readonly Shape[] {
  if (typeof source !== 'string') return source
  const svg = readFileSync(path.join(iconSet, 'icons', `${source}.svg`), 'utf8')
  // The node table lacks the older names of renamed icons; their files still exist.
  return (
    setNodes[source] ??
    [...svg.matchAll(/<(path|circle|ellipse|rect|line|polyline|polygon)\s([^>]*?)\/>/g)].map(
      ([, tag = '', attributes = '']): Shape => [
        tag,
        Object.fromEntries(
          [...attributes.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, key, value]) => [key, value]),
        ),
      ],
    )
  )
}

async function build() {
  const outline = await createOutliner()
  // Code points follow the sorted position: `alert-circle` gets 0xe900, `alert-triangle` 0xe901. A
  // new name shifts those after it, so the font and the map must be replaced together.
  const names = Object.keys(glyphSources).sort()
  const glyphs = names.map((name, index) => ({
    name: `icon-${name}`,
    codePoint: FIRST_CODE_POINT + index,
    outline: outline(shapesOf(glyphSources[name]!), UNITS_PER_EM, DESCENT),
  }))

  // Ascent and descent share out the em: 830 above the baseline and 130 below make 960.
  const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${FAMILY}" horiz-adv-x="${UNITS_PER_EM}">
<font-face font-family="${FAMILY}" units-per-em="${UNITS_PER_EM}" ascent="${UNITS_PER_EM - DESCENT}" descent="${-DESCENT}"/>
<missing-glyph horiz-adv-x="${UNITS_PER_EM}"/>
${glyphs.map(g => `<glyph glyph-name="${g.name}" unicode="&#x${g.codePoint.toString(16)};" d="${g.outline}"/>`).join('\n')}
</font></defs></svg>`
  // A fixed timestamp keeps the build time out of the font, so a rebuild alone does not change it.
  const ttf = svg2ttf(svgFont, { ts: 0, version: '1.0', description: 'Icons of the Nembra interface' })
  const fontFolder = path.join(root, 'src/Assets/Fonts', FAMILY)
  writeFileSync(path.join(fontFolder, `${FAMILY}.ttf`), ttf.buffer)
  copyFileSync(path.join(iconSet, 'LICENSE'), path.join(fontFolder, 'LICENSE'))

  // Writes the same names and code points as the font. `as const` keeps the keys literal, so a
  // misspelt `IconName` fails type checking. Neither target folder is created here; both must
  // exist.
  writeFileSync(
    path.join(root, 'src/Assets/Icons/glyphMap.ts'),
    `// Written by scripts/icons/buildIconFont.ts together with the font file: change the sources there.
export const designSystemIconMap = {
${glyphs.map(g => `  '${g.name}': 0x${g.codePoint.toString(16)},`).join('\n')}
} as const

export type IconName = keyof typeof designSystemIconMap
`,
  )
  console.log(`${glyphs.length} glyphs`)
}

void build()
