/** Writes the icons of the built-in tokens: `npx tsx scripts/artwork/buildTokenIcons.ts`. */
import { writeFileSync } from 'node:fs'
import path from 'node:path'
import { toDataUri, toPng } from './raster'
import { tokens } from './tokens'

async function build() {
  // The icons are rendered concurrently, so the log may come in another order, but `Promise.all`
  // keeps the order of `tokens` for the file.
  const icons = await Promise.all(
    Object.entries(tokens).map(async ([name, drawing]) => {
      const uri = toDataUri(await toPng(drawing, 144, 64))
      console.log(name, uri.length)
      return `export const ${name} =\n  '${uri}'\n`
    }),
  )
  // Written once at the end: if a single icon fails, the old file stays as it was.
  writeFileSync(
    path.resolve(__dirname, '../../src/constants/tokenIcons.ts'),
    `// Written by scripts/artwork/buildTokenIcons.ts: change the drawings there.\n${icons.join('\n')}`,
  )
}

void build()
