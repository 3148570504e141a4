/*
 * Draws round token icons by laying a symbol over a disc with a diagonal gradient. Symbols come
 * either from the logo shapes, through `placed`, or from the open icon set. The icons and the
 * badge reuse the gradient id `disc`, which works as long as each drawing stays an SVG of its own.
 */
import { WHITE } from './colours'
import { bay, colours, ring, sprout } from './logos'
import { type Drawing, gradient, pictogram } from './svg'

const SIZE = 96

/** A full disc: token icons stand in round frames. */
const disc = (from: string, to: string, symbol: string): Drawing => ({
  width: SIZE,
  height: SIZE,
  body: `<defs>${gradient('disc', [
    [0, from],
    [1, to],
  ])}</defs><circle cx="48" cy="48" r="48" fill="url(#disc)"/>${symbol}`,
})

const placed = (x: number, y: number, scale: number, content: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`

/**
 * `placed` takes the symbol's top left corner, `pictogram` its centre. The bay of 20 units at
 * scale 3 is 60 wide, so 18 + 30 puts its middle at 48, the centre of the disc.
 */
export const tokens: Record<string, Drawing> = {
  QSK_ICON: disc('#4299E1', '#4324C6', placed(21, 21, 0.19, ring(WHITE))),
  ZEMT_ICON: disc('#5FD08A', '#1F7A4D', pictogram('zap', 48, 48, 56, WHITE, 2.2)),
  R3AP_ICON: disc('#8CF0A5', '#5FD27E', placed(21, 21, 2.2, sprout(colours.NAVY))),
  B4LT_ICON: disc('#0B3A55', colours.NAVY, pictogram('vote', 48, 46, 54, colours.MOSS, 2.2)),
  PROXENTA_ICON: disc('#FFB27A', '#E5602A', pictogram('hand-coins', 48, 48, 54, WHITE, 2)),
  MZD_ICON: disc('#0B3A55', colours.NAVY, placed(18, 18, 3, bay(colours.MOSS))),
}

/** Laid over the logo of a bridged token, at the size of a fingernail. */
export const tokenBadge: Drawing = {
  width: 42,
  height: 42,
  body: `<defs>${gradient('disc', [
    [0, '#4299E1'],
    [1, '#4324C6'],
  ])}</defs><circle cx="21" cy="21" r="21" fill="${WHITE}"/><circle cx="21" cy="21" r="18.5" fill="url(#disc)"/>${placed(8.6, 8.8, 0.086, ring(WHITE))}`,
}
