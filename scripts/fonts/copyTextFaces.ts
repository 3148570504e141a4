/** Brings the text faces with their licences into the assets: `npx tsx scripts/fonts/copyTextFaces.ts`. */
import { copyFileSync, mkdirSync } from 'node:fs'
import { createRequire } from 'node:module'
import path from 'node:path'

/**
 * A weight such as `600SemiBold` names both the folder in the package and the end of the file name
 * there.
 */
const families = [
  {
    source: 'inter',
    folder: 'Inter',
    file: 'Inter',
    weights: ['300Light', '400Regular', '500Medium', '600SemiBold', '700Bold'],
  },
  {
    source: 'rubik',
    folder: 'Rubik',
    file: 'Rubik',
    weights: ['300Light', '400Regular', '500Medium', '600SemiBold', '700Bold'],
  },
  {
    source: 'jetbrains-mono',
    folder: 'Mono',
    file: 'JetBrainsMono',
    weights: ['300Light', '400Regular', '700Bold', '800ExtraBold'],
  },
]

/**
 * Resolved from the script's own folder, so the working directory does not matter.
 */
const fonts = path.resolve(__dirname, '../../src/Assets/Fonts')
const { resolve } = createRequire(__filename)

for (const { source, folder, file, weights } of families) {
  const from = path.dirname(resolve(`@expo-google-fonts/${source}/package.json`))
  const to = path.join(fonts, folder)
  mkdirSync(to, { recursive: true })
  // The digits are dropped on the way: `600SemiBold/Inter_600SemiBold.ttf` becomes
  // `Inter/Inter-SemiBold.ttf`. `lettering` opens faces by these shorter names, so changing the
  // pattern breaks the drawings.
  for (const weight of weights)
    copyFileSync(
      path.join(from, weight, `${file}_${weight}.ttf`),
      path.join(to, `${file}-${weight.replace(/^\d+/, '')}.ttf`),
    )
  copyFileSync(path.join(from, 'LICENSE_FONT'), path.join(to, 'LICENSE'))
}
