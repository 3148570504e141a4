/*
 * Holds the app icons as drawings on squares of 1024 units, each with the width to render it at
 * and, where needed, a flag to drop transparency. The picture build loops over the record and
 * takes the key as file name.
 */
import { LIME, NIGHT, WHITE } from './colours'
import { type Drawing, gradient, mark } from './svg'

const SIZE = 1024

const ground = `<defs>${gradient('ground', [
  [0, '#5A3BDB'],
  [0.55, '#2E0C86'],
  [1, NIGHT],
])}</defs><rect width="${SIZE}" height="${SIZE}" fill="url(#ground)"/>`

const square = (body: string): Drawing => ({ width: SIZE, height: SIZE, body })

/**
 * `width` is the output size, not the drawing's: the favicon is drawn on 1024 units but rendered
 * at 96. Its rounded corners leave transparent areas, so it is not marked `opaque`.
 */
export const appIcons: Record<string, { drawing: Drawing; width: number; opaque?: boolean }> = {
  icon: { drawing: square(ground + mark(512, 512, 640, WHITE, LIME)), width: 1024, opaque: true },
  'adaptive-background': { drawing: square(ground), width: 1024, opaque: true },
  // Launchers cut up to a third off the layers of an adaptive icon.
  'adaptive-foreground': { drawing: square(mark(512, 512, 470, WHITE, LIME)), width: 1024 },
  'adaptive-monochrome': { drawing: square(mark(512, 512, 470, WHITE)), width: 1024 },
  splash: { drawing: square(mark(512, 512, 940, WHITE)), width: 600 },
  favicon: {
    drawing: square(
      `<defs>${gradient('ground', [
        [0, '#5A3BDB'],
        [1, NIGHT],
      ])}</defs><rect width="${SIZE}" height="${SIZE}" rx="230" fill="url(#ground)"/>${mark(512, 512, 760, WHITE, LIME)}`,
    ),
    width: 96,
  },
}
