/** Writes the animation documents: `npx tsx scripts/animations/build.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { INDIGO, VIOLET } from '../artwork/colours'
import { blockedApp } from './blocked'
import { blePairing, enterPinCode, openApp, validate } from './device'
import { dotsLoader, markLoader } from './loaders'
import type { Json } from './lottie'
import { internetDown, protectWallet } from './scenes'

/**
 * Taken from the script's own place, so the working directory doesn't matter.
 */
const folder = path.resolve(__dirname, '../../src/Assets/Lottie')

/**
 * No file is written until all documents are drawn, so a drawing that fails leaves the existing
 * ones untouched. The keys serve as file names and as export names, so they have to be valid
 * identifiers.
 */
async function build() {
  const documents: Record<string, Json> = {
    AppLoader: markLoader(),
    BlePairingDark: blePairing(),
    EnterPinCodeDark: enterPinCode(),
    InternetDownDark: await internetDown(true),
    InternetDownLight: await internetDown(false),
    LoaderDark: dotsLoader('Loader on the dark theme', INDIGO),
    LoaderLight: dotsLoader('Loader on the light theme', VIOLET),
    OpenAppDark: openApp(),
    ProtectWalletDark: await protectWallet(true),
    ProtectWalletLight: await protectWallet(false),
    ValidateDark: validate(),
  }
  mkdirSync(folder, { recursive: true })
  // Left out of the index: their one screen loads them when it shows.
  const ofTheirOwn: Record<string, Json> = {
    BlockedAppDark: await blockedApp(true),
    BlockedAppLight: await blockedApp(false),
  }
  // Files of the same name are overwritten, but those of a removed or renamed key stay in the
  // folder.
  for (const [name, document] of Object.entries({ ...documents, ...ofTheirOwn }))
    writeFileSync(path.join(folder, `${name}.json`), `${JSON.stringify(document)}\n`)
  // Built from the first group alone, which is what keeps the blocked screens out.
  const index = Object.keys(documents).map(name => `export { default as ${name} } from './${name}.json'\n`)
  writeFileSync(path.join(folder, 'index.ts'), index.join(''))
}

void build()
