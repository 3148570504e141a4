/** Writes the animation documents: `npx tsx scripts/animations/build.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { INDIGO, VIOLET } from '../artwork/colours'
import { dotsLoader, markLoader } from './loaders'
import type { Json } from './lottie'

const folder = path.resolve(__dirname, '../../src/Assets/Lottie')

const documents: Record<string, Json> = {
  AppLoader: markLoader(),
  LoaderDark: dotsLoader('Loader on the dark theme', INDIGO),
  LoaderLight: dotsLoader('Loader on the light theme', VIOLET),
}

mkdirSync(folder, { recursive: true })
for (const [name, document] of Object.entries(documents))
  writeFileSync(path.join(folder, `${name}.json`), `${JSON.stringify(document)}\n`)
