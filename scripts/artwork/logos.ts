/*
 * Builds a set of logos as SVG bodies, looked up by name. The shape functions take a colour and
 * return paths in a small box of their own, which an entry moves and scales into its drawing with
 * a group transform. Words become outlines through `lettering`, so the result needs no font.
 * Stroked shapes such as `ring` and `well` set no fill and rely on the `fill="none"` that `toSvg`
 * puts on the root. The same shapes are exported for the token icons and the pictures.
 */
import { VIOLET } from './colours'
import { type Drawing, gradient, lettering, MARK_LINE, mark } from './svg'

/** Stands for the colour that the component gives the drawing. */
const COLOUR = '{color}'

const [BAY, NAVY, MOSS] = ['#2F6BFF', '#002234', '#B1F16C']

/** The chain's coin: a ring whose tail runs out of it, in a box of 292 units. */
const ring = (fill: string) =>
  `<path d="M146 34A112 112 0 1 0 225.2 225.2L262 262" stroke="${fill}" stroke-width="44" stroke-linecap="round"/><path d="M193 44.4A112 112 0 0 1 256.6 159" stroke="${fill}" stroke-width="44" stroke-linecap="round"/><path d="M146 98 194 146 146 194 98 146Z" fill="${fill}"/>`

/** Moss over a bay: a disc that two waves cut, in a box of 20 units. */
export const bay = (colour: string) =>
  `<path d="M10 .5A9.5 9.5 0 0 1 19.46 9.1C17.9 10.3 16.3 10.3 14.7 9.1 12.1 7.1 9.3 7.1 6.7 9.1 4.7 10.6 2.6 10.5.54 9.1A9.5 9.5 0 0 1 10 .5Z" fill="${colour}"/><path d="M.8 12.3C3.2 13.2 5.7 12.9 8 11.2 9.8 9.9 11.6 9.9 13.4 11.2 15.2 12.5 17.2 12.9 19.2 12.3 18.8 13.9 18 15.3 17 16.4 15.1 16.5 13.3 15.9 11.7 14.8 9.9 13.5 8.1 13.5 6.3 14.8 5.2 15.6 4 16.2 2.8 16.3 1.9 15.1 1.2 13.8.8 12.3Z" fill="${colour}"/><path d="M5.2 18.2C6.1 17.9 7 17.5 7.8 16.9 9.1 16 10.3 16 11.6 16.9 12.6 17.6 13.6 18.1 14.7 18.4A9.5 9.5 0 0 1 5.2 18.2Z" fill="${colour}"/>`

/** A sprout: what the reward token pays for. In a box of 24 units. */
export const sprout = (colour: string) =>
  `<path d="M11 21.5V14.8C6 15.2 2.3 12.4 1.5 6.2 6.8 5.4 10.7 7.6 11.9 11.7 12.8 6.2 16.6 3 23 2.5 23.3 9.2 20 13 14 13.4V21.5A1.5 1.5 0 0 1 11 21.5Z" fill="${colour}"/>`

/** A well seen from above, its water caught in a ring of iron. In a box of 24 units. */
const well = (colour: string) =>
  `<path d="M12 1.5 21.1 6.75V17.25L12 22.5 2.9 17.25V6.75Z" stroke="${colour}" stroke-width="2.6" stroke-linejoin="round"/><path d="M12 6.8C14.3 9.7 15.7 11.7 15.7 13.6A3.7 3.7 0 0 1 8.3 13.6C8.3 11.7 9.7 9.7 12 6.8Z" fill="${colour}"/>`

/**
 * Asks for size 999 so that `maxWidth` decides: `lettering` takes the smaller of 999 and
 * `maxWidth` divided by the text's length at size 1. A text 3.6 long at size 1 with a `maxWidth`
 * of 72 thus gets size 20 and fills the 72 units. `x` is the left edge and `y` the baseline;
 * without `font`, the default face of `lettering` applies.
 */
const word = (text: string, x: number, y: number, maxWidth: number, colour: string, font?: string) =>
  `<path d="${lettering(text, { x, y, size: 999, maxWidth, font })}" fill="${colour}"/>`

/**
 * Runs from corner to corner of the mark's 1319 by 826 units. NembraLogo draws the mark at exactly
 * that width and centre, so its scale is 1 and its shift 0, and the gradient's coordinates meet
 * the line without conversion. The id must match `url(#mark)`.
 */
const diagonal = gradient(
  'mark',
  [
    [0, '#8F79E6'],
    [0.5, '#6D50E2'],
    [1, '#5A3BDB'],
  ],
  '0 0',
  '1319 826',
  'userSpaceOnUse',
)
/**
 * User space lets the separate paths of a ring share one run of colour instead of each starting
 * anew. `width` counts in the units of the element that is painted: in the logo with a title, the
 * ring scaled by .15 passes through 255 of its own units, while the title, starting at 54 of 255,
 * begins about a fifth of the way along.
 */
const chain = (width: number) =>
  gradient(
    'chain',
    [
      [0, '#48BB78'],
      [0.5, '#4299E1'],
      [1, '#6042DD'],
    ],
    '0 0',
    `${width} 0`,
    'userSpaceOnUse',
  )

/**
 * `width` and `height` are the units of the view box, and the numbers in a body must fit them. For
 * example, the bay of 20 units scaled by 4.8 is 96 wide, and moved by 2 and 4 it ends at 98 and
 * 100 in a box 104 high. Bodies made with `COLOUR` hold the literal text `{color}`, which has to
 * be replaced before they are valid colours.
 */
export const logos: Record<string, Drawing> = {
  R3apLogo: { width: 25, height: 24, body: sprout(COLOUR) },
  MossbayBaoDark: {
    width: 482,
    height: 104,
    body: `<g transform="translate(2 4) scale(4.8)">${bay(BAY)}</g>${word('MossbayDAO', 116, 76, 362, '#000000', 'Rubik/Rubik-Bold')}`,
  },
  Mossbay: { width: 86, height: 17, body: `<g>${word('Mossbay', 0.5, 13.2, 72, COLOUR)}</g>` },
  OskaneQskLogo: {
    width: 321,
    height: 292,
    body: `<defs>${chain(321)}</defs><g transform="translate(14 0)">${ring('url(#chain)')}</g>`,
  },
  OskaneQskLogoWithTitle: {
    width: 255,
    height: 44,
    body: `<defs>${chain(255)}</defs><g transform="translate(0 0) scale(.15)">${ring('url(#chain)')}</g>${word('Oskane', 54, 35, 170, 'url(#chain)')}`,
  },
  NembraLogoDark: {
    width: 32,
    height: 22,
    body: `<g id="nembra-logo-traced" transform="translate(0 .98) scale(.02426)"><path id="wallet-1-1-traced" d="${MARK_LINE}" stroke="#FFFFFF" stroke-width="180" stroke-linecap="round"/><circle cx="944.25" cy="346.3" r="112" fill="#FFFFFF"/></g>`,
  },
  NembraLogo: {
    width: 1319,
    height: 826,
    body: `<defs>${diagonal}</defs>${mark(659.5, 413, 1319, 'url(#mark)')}`,
  },
  ApplePay: {
    width: 19,
    height: 12,
    body: `<path d="${lettering('Apple', { x: 9.5, y: 5.3, size: 6.4, anchor: 'middle' })}${lettering('Pay', { x: 9.5, y: 10.6, size: 6.4, anchor: 'middle' })}" fill="${VIOLET}"/>`,
  },
  GooglePay: {
    width: 23,
    height: 12,
    body: `<path d="${lettering('Google', { x: 11.5, y: 5.3, size: 6.4, anchor: 'middle' })}${lettering('Pay', { x: 11.5, y: 10.6, size: 6.4, anchor: 'middle' })}" fill="${VIOLET}"/>`,
  },
  TamselLogo: {
    width: 101,
    height: 20,
    body:
      word('tamsel', 0.5, 15.2, 64, '#FFFFFF', 'Rubik/Rubik-Bold') +
      word('pay', 67, 15.2, 33.5, '#FFFFFF', 'Rubik/Rubik-Light'),
  },
  MossbayLogoGreen: { width: 21, height: 20, body: `<g transform="translate(.5 0)">${bay(MOSS)}</g>` },
  Ironwell: { width: 131, height: 24, body: `${well(COLOUR)}${word('Ironwell', 30, 19.4, 100, COLOUR)}` },
  IronwellLight: {
    width: 108,
    height: 20,
    body: `<g transform="translate(0 0) scale(.83)">${well('#F5F8FA')}</g>${word('Ironwell', 24.5, 16, 83, '#F5F8FA')}`,
  },
  LedgerLogo: { width: 28, height: 10, body: word('Ledger', 0.2, 7.8, 27.4, COLOUR, 'Inter/Inter-SemiBold') },
  CoinbaseSmall: {
    width: 1024,
    height: 1024,
    body: `<path d="${lettering('C', { x: 512, y: 716, size: 580, anchor: 'middle', font: 'Inter/Inter-Bold' })}" fill="#FFFFFF"/>`,
  },
  TransakSmall: {
    width: 400,
    height: 400,
    body: '<circle cx="200" cy="200" r="200" fill="#1461DB"/><path d="M112 126H288V166H222V286H178V166H112Z" fill="#FFFFFF"/>',
  },
  Coinbase: { width: 359, height: 64, body: word('coinbase', 2, 60, 322, COLOUR, 'Inter/Inter-Bold') },
}

/**
 * NAVY colours none of the logos above; the token icons and pictures pair it with MOSS.
 */
export const colours = { NAVY, MOSS, BAY }
export { ring, well }
