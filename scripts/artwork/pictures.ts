/*
 * Composes the larger illustrations from the mascot, the logo shapes and the helpers of svg.ts.
 * Small builders return fragments, `figure` sets the mascot with a held object in a square, and
 * the exported tables pair finished drawings with the settings for their PNG. Gradients are found
 * by id within one drawing, so a body must carry the definitions it refers to, and ids must not
 * clash inside it.
 */
import { INDIGO, LAVENDER, LIME, NIGHT, VIOLET, WHITE } from './colours'
import { bay, colours, ring, well } from './logos'
import { mascot } from './mascot'
import { coin, type Drawing, glint, gradient, lettering, mark, pictogram, SHADES } from './svg'

/**
 * SVG applies the list from right to left: the content is scaled, then turned around its own
 * origin, then moved. So `x` and `y` say where the content's 0,0 lands, not its centre.
 */
const placed = (x: number, y: number, scale: number, content: string, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${content}</g>`

/**
 * `SHADES` goes first because the mascot, and the coins it may hold, paint with its gradients.
 * Leaving out `arms` passes undefined, which gives the mascot's default, `front`.
 */
const figure = (held: string, arms?: 'front' | 'up'): Drawing => ({
  width: 130,
  height: 130,
  body: `${SHADES}${mascot(held, arms)}`,
})

/**
 * The objects to hold are drawn in the mascot's own units, around the middle of its belly at x 65.
 * The card spans 34 to 96 and tilts by 8 degrees around a point on that axis, emblem and all.
 */
const creditCard = `<g transform="rotate(-8 65 92)"><rect x="34" y="76" width="62" height="39" rx="5" fill="${colours.NAVY}"/><rect x="40" y="84" width="10" height="8" rx="1.5" fill="${LIME}"/>${placed(78, 82, 0.62, bay(colours.MOSS))}<rect x="40" y="103" width="28" height="4" rx="2" fill="${WHITE}" fill-opacity="0.6"/></g>`

/**
 * The bay of 20 units scaled by 1.5 is 30 wide, so starting at 50 it ends at 80 and centres on 65,
 * like the box from 42 to 88.
 */
const ballot = `<rect x="42" y="76" width="46" height="37" rx="6" fill="${colours.MOSS}"/>${placed(50, 80, 1.5, bay(colours.NAVY))}`

/**
 * The ring's 292 units times 0.078 give about 22.8, so its corner lies half of that, 11.4, before
 * the coin's centre: 65 - 11.4 = 53.6. The coin's fill needs the `lime` gradient from `SHADES`.
 */
const stakedCoin = `<circle cx="65" cy="95" r="20" fill="url(#lime)"/><circle cx="65" cy="95" r="15.5" stroke="#9DBB3C" stroke-width="1.5"/>${placed(53.6, 83.4, 0.078, ring('#5E7A12'))}`

/** A framed picture for an NFT that has none. `ink` draws, `ground` fills the square. */
const nftPlaceholder = (ink: string, opacity: number, ground = 'none'): Drawing => ({
  width: 160,
  height: 160,
  body: `<rect width="160" height="160" fill="${ground}"/><g fill-opacity="${opacity}" stroke-opacity="${opacity}"><rect x="46" y="46" width="68" height="68" rx="14" stroke="${ink}" stroke-width="5"/><circle cx="66" cy="67" r="6.5" fill="${ink}"/><path d="M49 101 68 84 82 96 95 81 111 97V100A11 11 0 0 1 100 111H60A11 11 0 0 1 49 101Z" fill="${ink}"/></g>`,
})

/**
 * The flat base lies at 60 units, so it lands at `y` + 60 × `scale`. With 334 and 2.3 that is 472,
 * below a sky 420 high: the frame cuts the base off and the cloud fills the lower edge.
 */
const cloud = (x: number, y: number, scale: number, fill: string, opacity: number) =>
  `<path transform="translate(${x} ${y}) scale(${scale})" d="M22 60A22 22 0 0 1 24 16 32 32 0 0 1 84 12 25 25 0 0 1 112 60Z" fill="${fill}" fill-opacity="${opacity}"/>`

/**
 * Kept apart from `pictures` because the first two are also entries there, while `darkText` is
 * meant for a data URI.
 */
export const placeholders = {
  light: nftPlaceholder(VIOLET, 0.55, '#ECE9FA'),
  dark: nftPlaceholder(LAVENDER, 0.5, '#1B1050'),
  /** Without a ground and in shades of grey, so that its data URI stays small. */
  darkText: nftPlaceholder(WHITE, 0.4),
}

/** The app's logo on a light tile, readable in the middle of a QR code. */
export const qrLogo: Drawing = {
  width: 512,
  height: 512,
  body: `<rect x="16" y="16" width="480" height="480" rx="120" fill="${WHITE}"/><rect x="40" y="40" width="432" height="432" rx="100" fill="${NIGHT}"/>${mark(256, 256, 290, WHITE, LIME)}`,
}

/**
 * At 92 of 100 units the mark keeps 4 units free on either side. It has no ground, and its coin
 * takes the line's white since no second colour is passed.
 */
export const bootLogo: Drawing = { width: 100, height: 100, body: mark(50, 50, 92, WHITE) }

/**
 * The outer `width` is in pixels, the drawing's own in units; `toPng` derives the height from
 * their ratio. A drawing of 342 by 108 at 1026 pixels is scaled by three and becomes 324 high.
 * `colours` caps the palette, and without it the PNG is written in full colour. To change the
 * proportions, edit the drawing's box, not the pixel width.
 */
export const pictures: Record<string, { drawing: Drawing; width: number; colours?: number }> = {
  coinify_logo: {
    width: 96,
    drawing: {
      width: 32,
      height: 32,
      body: `<circle cx="16" cy="16" r="16" fill="#1268F3"/><path d="${lettering('Cy', { x: 15.8, y: 20.6, size: 16, anchor: 'middle' })}" fill="${WHITE}"/>`,
    },
  },
  TamselBanner_K0KO: { width: 390, drawing: figure(creditCard), colours: 256 },
  MossbayDaoBanner_K0KO: { width: 390, drawing: figure(ballot), colours: 256 },
  IronwellK0KO: { width: 390, drawing: figure(stakedCoin), colours: 256 },
  Ironwell_dapp_k0ko: {
    width: 390,
    drawing: figure(`${placed(0, 0, 1, coin(20, 38, 14))}${coin(110, 38, 14)}${glint(65, 92, 12)}`, 'up'),
    colours: 256,
  },
  Ironwell_banner_background: {
    width: 1026,
    drawing: {
      width: 342,
      height: 108,
      body: `<defs>${gradient('night', [
        [0, '#0B0C10'],
        [0.55, '#1B1146'],
        [1, '#3A1FAF'],
      ])}</defs><rect width="342" height="108" fill="url(#night)"/>${[70, 110, 150, 190].map((r, i) => `<circle cx="290" cy="54" r="${r}" stroke="${LAVENDER}" stroke-opacity="${0.2 - i * 0.04}" stroke-width="1.5"/>`).join('')}${glint(206, 22, 5)}${glint(236, 88, 4, LAVENDER)}`,
    },
    colours: 128,
  },
  Ironwell_dApp_logo: {
    width: 144,
    drawing: {
      width: 48,
      height: 48,
      body: `<defs>${gradient('iron', [
        [0, INDIGO],
        [1, '#1B1146'],
      ])}</defs><rect width="48" height="48" fill="url(#iron)"/>${placed(9, 9, 1.25, well(LIME))}`,
    },
  },
  NFTPlaceholder_Dark: { width: 640, drawing: placeholders.dark, colours: 32 },
  NFTPlaceholder_Light: { width: 640, drawing: placeholders.light, colours: 32 },
  Clouds: {
    width: 1098,
    drawing: {
      width: 366,
      height: 420,
      body: `<defs>${gradient(
        'sky',
        [
          [0, '#3A1FAF'],
          [0.55, VIOLET],
          [1, '#CCC3F4'],
        ],
        '0 0',
        '0 1',
      )}</defs><rect width="366" height="420" fill="url(#sky)"/><circle cx="290" cy="86" r="34" fill="${LIME}" fill-opacity="0.9"/>${cloud(20, 60, 0.9, WHITE, 0.18)}${cloud(226, 96, 1.1, WHITE, 0.3)}${cloud(-36, 190, 1.5, WHITE, 0.25)}${cloud(210, 236, 1.7, WHITE, 0.3)}${cloud(-60, 318, 2.4, WHITE, 0.55)}${cloud(150, 334, 2.3, WHITE, 0.75)}`,
    },
    colours: 256,
  },
  'dapp-fallback': {
    width: 168,
    drawing: {
      width: 56,
      height: 56,
      body: `<rect width="56" height="56" fill="#DDD6F8"/>${pictogram('globe', 28, 28, 30, INDIGO)}`,
    },
    colours: 32,
  },
  'make-your-dapp': {
    width: 1026,
    drawing: {
      width: 342,
      height: 100,
      body: `${SHADES}<defs>${gradient(
        'build',
        [
          [0, '#261470'],
          [1, VIOLET],
        ],
        '0 0',
        '1 0',
      )}</defs><rect width="342" height="100" fill="url(#build)"/>${placed(226, 4, 0.78, mascot(`<rect x="38" y="78" width="54" height="35" rx="5" fill="${NIGHT}"/>${pictogram('code', 65, 95.5, 26, LIME, 2.4)}`))}${glint(206, 26, 7)}${glint(326, 30, 5, LAVENDER)}`,
    },
    colours: 256,
  },
}
