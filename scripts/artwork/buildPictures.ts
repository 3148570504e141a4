/** Writes the pictures, icon files and app icons of the build: `npx tsx scripts/artwork/buildPictures.ts`. */
import { mkdirSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import sharp from 'sharp'
import { appIcons } from './appIcons'
import { daoBanners } from './daoBanners'
import { iconFiles } from './iconFiles'
import { bootLogo, pictures, placeholders, qrLogo } from './pictures'
import { toDataUri, toPng } from './raster'
import { toSvg } from './svg'
import { tokenBadge, tokens } from './tokens'

const root = path.resolve(__dirname, '../..')

/**
 * Takes a path relative to `root`, creates missing folders and overwrites the file. The logged
 * size is rounded up, so 1025 bytes count as 2 KB.
 */
function write(file: string, content: string | Buffer) {
  const target = path.join(root, file)
  mkdirSync(path.dirname(target), { recursive: true })
  writeFileSync(target, content)
  console.log(String(Math.ceil(content.length / 1024)).padStart(5), 'KB', file)
}

/**
 * Wraps the PNG as a data URI in a module with one exported constant, so that code can import the
 * picture as a string.
 */
function writeText(file: string, name: string, png: Buffer) {
  write(
    file,
    `// Written by scripts/artwork/buildPictures.ts: change the drawing there.\nexport const ${name} =\n  '${toDataUri(png)}'\n`,
  )
}

/**
 * Works through the files one after another; an error stops the rest and leaves those already
 * written in place.
 */
async function build() {
  for (const [name, { drawing, width, colours }] of Object.entries(pictures))
    write(`src/Assets/Img/${name}.png`, await toPng(drawing, width, colours))
  for (const [name, drawing] of Object.entries(daoBanners))
    write(`src/Assets/Dao_Dapps/${name}.png`, await toPng(drawing, 417, 128))
  write('src/Assets/Img/bootsplash_logo_white.png', await toPng(bootLogo, 300))

  // Rendered like the others first, then reduced to grey and packed at the highest PNG compression
  // level, because the result is inlined as text in a module.
  const grey = await sharp(await toPng(placeholders.darkText, 1600))
    .toColourspace('b-w')
    .png({ compressionLevel: 9 })
    .toBuffer()
  writeText('src/Assets/Img/NFTPlaceholderDark.ts', 'NFTPlaceholderDark', grey)
  const light = await toPng(placeholders.light, 1600, 32)
  writeText('src/Assets/Img/NFTPlaceHolderLight.ts', 'NFTPlaceHolderLight', light)
  // The same drawing as the light placeholder above, rendered at 500 instead of 1600.
  writeText('src/Assets/Img/NFTPlaceholder.ts', 'NFTPlaceholder', await toPng(placeholders.light, 500))
  writeText('src/Assets/Img/nembraLogo.ts', 'nembraLogo', await toPng(qrLogo, 512))
  writeText(
    'src/design/artwork/drawings/placeholderPicture.ts',
    'PLACEHOLDER_PICTURE',
    await toPng(tokens.QSK_ICON!, 80),
  )

  write('src/Assets/Icons/oskane_token_badge.png', await toPng(tokenBadge, 84, 64))
  for (const [name, drawing] of Object.entries(iconFiles))
    write(`src/Assets/Icons/${name}.svg`, `${toSvg(drawing)}\n`)
  // Only icons marked `opaque` lose their alpha channel. The adaptive foreground, for one, has to
  // keep it, or its background layer would be covered.
  for (const [name, { drawing, width, opaque }] of Object.entries(appIcons)) {
    const png = await toPng(drawing, width)
    // The App Store refuses icons with an alpha channel.
    write(`src/Assets/App/${name}.png`, opaque ? await sharp(png).removeAlpha().png().toBuffer() : png)
  }
}

void build()
