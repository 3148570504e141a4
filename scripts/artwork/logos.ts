import { VIOLET } from './colours'
import { type Drawing, gradient, lettering, MARK_LINE, mark } from './svg'

/** Stands for the colour that the component gives the drawing. */
const COLOUR = '{color}'

const [BAY, NAVY, MOSS] = ['#2F6BFF', '#002234', '#B1F16C']

/** The chain's coin: a ring whose tail runs out of it, in a box of 292 units. */
const ring = (fill: string) =>
  `<path d="M146 34A112 112 0 1 0 225.200 225.200L262 262" stroke="${fill}" stroke-width="44" stroke-linecap="round"/><path d="M193 44.400A112 112 0 0 1 256.600 159" stroke="${fill}" stroke-width="44" stroke-linecap="round"/><path d="M146 98 194 146 146 194 98 146Z" fill="${fill}"/>`

/** Moss over a bay: a disc that two waves cut, in a box of 20 units. */
export const bay = (colour: string) =>
  `<path d="M10 .5A9.500 9.500 0 0 1 19.460 9.100C17.900 10.300 16.300 10.300 14.700 9.100 12.100 7.100 9.300 7.100 6.700 9.100 4.700 10.600 2.600 10.500.540 9.100A9.500 9.500 0 0 1 10 .5Z" fill="${colour}"/><path d="M.800 12.300C3.200 13.200 5.700 12.900 8 11.200 9.800 9.900 11.600 9.900 13.400 11.200 15.200 12.500 17.200 12.900 19.200 12.300 18.800 13.900 18 15.300 17 16.400 15.100 16.500 13.300 15.900 11.700 14.800 9.900 13.500 8.100 13.500 6.300 14.800 5.200 15.600 4 16.200 2.800 16.300 1.900 15.100 1.200 13.800.800 12.300Z" fill="${colour}"/><path d="M5.200 18.200C6.100 17.900 7 17.500 7.800 16.900 9.100 16 10.300 16 11.600 16.900 12.600 17.600 13.600 18.100 14.700 18.400A9.500 9.500 0 0 1 5.200 18.200Z" fill="${colour}"/>`

/** A sprout: what the reward token pays for. In a box of 24 units. */
export const sprout = (colour: string) =>
  `<path d="M11 21.500V14.800C6 15.200 2.300 12.400 1.500 6.200 6.800 5.400 10.700 7.600 11.900 11.700 12.800 6.200 16.600 3 23 2.500 23.300 9.200 20 13 14 13.400V21.500A1.500 1.500 0 0 1 11 21.500Z" fill="${colour}"/>`

/** A well seen from above, its water caught in a ring of iron. In a box of 24 units. */
const well = (colour: string) =>
  `<path d="M12 1.500 21.100 6.750V17.250L12 22.500 2.900 17.250V6.750Z" stroke="${colour}" stroke-width="2.600" stroke-linejoin="round"/><path d="M12 6.800C14.300 9.700 15.700 11.700 15.700 13.600A3.700 3.700 0 0 1 8.300 13.600C8.300 11.700 9.700 9.700 12 6.800Z" fill="${colour}"/>`

const word = (text: string, x: number, y: number, maxWidth: number, colour: string, font?: string) =>
  `<path d="${lettering(text, { x, y, size: 999, maxWidth, font })}" fill="${colour}"/>`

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

export const logos: Record<string, Drawing> = {
  R3apLogo: { width: 25, height: 24, body: sprout(COLOUR) },
  MossbayBaoDark: {
    width: 482,
    height: 104,
    body: `<g transform="translate(2 4) scale(4.800)">${bay(BAY)}</g>${word('MossbayDAO', 116, 76, 362, '#000000', 'Rubik/Rubik-Bold')}`,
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
    body: `<g id="nembra-logo-traced" transform="translate(0 .98) scale(.02426)"><path id="wallet-1-1-traced" d="${MARK_LINE}" stroke="#FFFFFF" stroke-width="180" stroke-linecap="round"/><circle cx="944.250" cy="346.300" r="112" fill="#FFFFFF"/></g>`,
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
    body: `<g transform="translate(0 0) scale(.830)">${well('#F5F8FA')}</g>${word('Ironwell', 24.5, 16, 83, '#F5F8FA')}`,
  },
  LedgerLogo: { width: 28, height: 10, body: word('Ledger', 0.2, 7.8, 27.4, COLOUR, 'Inter/Inter-SemiBold') },
  CoinbaseSmall: {
    width: 1024,
    height: 1024,
    body: `<path d="${lettering('C', { x: 512, y: 716, size: 580, anchor: 'middle', font: 'Inter/Inter-Bold' })}" fill="#FFFFFF"/>`,
  },
  Coinbase: { width: 359, height: 64, body: word('coinbase', 2, 60, 322, COLOUR, 'Inter/Inter-Bold') },
}

export const colours = { NAVY, MOSS, BAY }
export { ring, well }
