/*
 * Returns the figure as SVG markup without a root, painted from back to front. Its fills refer to
 * the gradients `body` and `lime`, so the drawing around it must include `SHADES`.
 */
import { INDIGO, NIGHT, WHITE } from './colours'

/** The friendly figure of the banners, in a box of 130 units; what it holds is drawn over its belly. */
export const mascot = (held: string, arms: 'front' | 'up' = 'front'): string => {
  const arm = (d: string) => `<path d="${d}" stroke="url(#body)" stroke-width="13" stroke-linecap="round"/>`
  const front = arm('M34 84C26 92 30 100 42 100') + arm('M96 84C104 92 100 100 88 100')
  const up = arm('M36 78C22 74 18 62 20 50') + arm('M94 78C108 74 112 62 110 50')
  // Order decides what covers what: raised arms come before the body, which hides their shoulders,
  // while front arms come after `held`, so that the hands close over it. Only one pair is drawn.
  return `<ellipse cx="65" cy="122" rx="34" ry="4.5" fill="${NIGHT}" fill-opacity="0.25"/>
<path d="M65 26V14" stroke="${INDIGO}" stroke-width="5" stroke-linecap="round"/><circle cx="65" cy="11" r="7" fill="url(#lime)"/>
<rect x="46" y="108" width="14" height="14" rx="6" fill="${INDIGO}"/><rect x="70" y="108" width="14" height="14" rx="6" fill="${INDIGO}"/>
${arms === 'up' ? up : ''}<path d="M65 22C92 22 100 44 100 72C100 100 88 115 65 115C42 115 30 100 30 72C30 44 38 22 65 22Z" fill="url(#body)"/>
<rect x="40" y="38" width="50" height="33" rx="16" fill="${NIGHT}"/><circle cx="54" cy="54" r="5.5" fill="url(#lime)"/><circle cx="76" cy="54" r="5.5" fill="url(#lime)"/><path d="M61 61.5C63 63.5 67 63.5 69 61.5" stroke="${WHITE}" stroke-width="2.2" stroke-linecap="round"/>
<path d="M42 32C47 27.5 53 25.5 59 25" stroke="${WHITE}" stroke-opacity="0.55" stroke-width="4" stroke-linecap="round"/>
${held}${arms === 'front' ? front : ''}`
}
