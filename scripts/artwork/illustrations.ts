/*
 * Composes the larger illustrations as SVG bodies. Small helpers return markup for things that
 * recur, such as phones, cards and shields, and the record at the end places them with fixed
 * coordinates over a backdrop and a shadow. From there the drawings go two ways: the component
 * build turns them all into React components, and some are also written as icon files. The helpers
 * fill with ids such as url(#body) without defining them, so a body that uses them has to start
 * with SHADES.
 */
import { CORAL, INDIGO, LAVENDER, LIME, NIGHT, PLUM, VIOLET, WHITE } from './colours'
import { backdrop, coin, type Drawing, glint, mark, pictogram, SHADES, shadow } from './svg'

/**
 * Runs from the top centre down the right side to the tip and mirrors back up the left. With (101,
 * 24, 118, 150) the right edge is at 101 + 59 = 160, the shoulder at 24 + 22.5 = 46.5, the
 * straight side ends at 99 and the tip is at 174. The Shield drawing repeats this right half as a
 * handwritten path for its darker side, so both have to change together. `more` is placed straight
 * behind the fill attribute and must begin with a space.
 */
const shield = (cx: number, top: number, w: number, h: number, fill: string, more = '') =>
  `<path d="M${cx} ${top}C${cx + w * 0.16} ${top + h * 0.1} ${cx + w * 0.32} ${top + h * 0.14} ${cx + w / 2} ${top + h * 0.15}V${top + h * 0.5}C${cx + w / 2} ${top + h * 0.78} ${cx + w * 0.26} ${top + h * 0.92} ${cx} ${top + h}C${cx - w * 0.26} ${top + h * 0.92} ${cx - w / 2} ${top + h * 0.78} ${cx - w / 2} ${top + h * 0.5}V${top + h * 0.15}C${cx - w * 0.32} ${top + h * 0.14} ${cx - w * 0.16} ${top + h * 0.1} ${cx} ${top}Z" fill="${fill}"${more}/>`

/**
 * Corners, rim and the small bar at the top are all fractions of the width, so a taller phone
 * keeps the same rim. With (118, 14, 96, 190) the rim is 5.76 on each side, which leaves a screen
 * of 84.48 by 178.48 starting at (123.76, 19.76). The bar is centred, since 0.37 + 0.26 + 0.37
 * makes the full width. Whatever belongs on the screen is drawn by the caller after the phone, or
 * it would be covered.
 */
const phone = (x: number, y: number, w: number, h: number) =>
  `<rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${w * 0.15}" fill="url(#body)"/><rect x="${x + w * 0.06}" y="${y + w * 0.06}" width="${w * 0.88}" height="${h - w * 0.12}" rx="${w * 0.1}" fill="url(#paper)"/><rect x="${x + w * 0.37}" y="${y + w * 0.11}" width="${w * 0.26}" height="${w * 0.05}" rx="${w * 0.025}" fill="${LAVENDER}"/>`

/**
 * `turn` is in degrees, clockwise when positive, around the card's own centre, so x and y give the
 * corner before turning. With (40, 66, 132) and -8 the centre is (106, 106.92). The chip, the line
 * and the mark sit inside the turned group and tilt with the card.
 */
const card = (x: number, y: number, w: number, fill: string, turn: number) => {
  // The height follows from the width, as 0.62 of it: a card 132 wide is 81.84 high. The details
  // below are placed by fractions of both.
  const h = w * 0.62
  return `<g transform="rotate(${turn} ${x + w / 2} ${y + h / 2})"><rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${w * 0.08}" fill="${fill}"/><rect x="${x + w * 0.09}" y="${y + h * 0.2}" width="${w * 0.15}" height="${h * 0.18}" rx="${w * 0.025}" fill="url(#lime)"/><rect x="${x + w * 0.09}" y="${y + h * 0.68}" width="${w * 0.42}" height="${h * 0.09}" rx="${h * 0.045}" fill="${WHITE}" fill-opacity="0.75"/>${mark(x + w * 0.82, y + h * 0.27, w * 0.17, WHITE, LIME)}</g>`
}

/**
 * Draws bars that stand for text, one for each width, with the first one stronger as a heading.
 * `step` runs from top to top, so it has to exceed `thick` to leave a gap: [56, 38] from y 86 with
 * step 13 and thickness 6 puts the bars at 86 and 99 with 7 between them. An empty list gives an
 * empty string.
 */
const lines = (x: number, y: number, widths: readonly number[], step: number, thick: number) =>
  widths
    .map(
      (w, i) =>
        `<rect x="${x}" y="${y + i * step}" width="${w}" height="${thick}" rx="${thick / 2}" fill="${VIOLET}" fill-opacity="${i ? 0.3 : 0.55}"/>`,
    )
    .join('')

/**
 * Keys become component names, so Chess turns into ChessDrawing, and the icon files look some of
 * them up by key as well; renaming one affects both. Within a body later markup covers earlier,
 * which is why backdrop and shadow come first and the glints last. Where shapes are mapped from an
 * index, their numbers belong together: the three arcs of ImportLedger start at y 128, 117 and 106
 * with heights 22, 44 and 66, so each is centred on 139, while their opacity falls from 1 to 0.72
 * and 0.44.
 */
export const illustrations: Record<string, Drawing> = {
  BuyInfo: {
    width: 238,
    height: 220,
    body: `${SHADES}${backdrop(119, 106, 100)}${shadow(119, 202, 78)}
${card(62, 40, 128, 'url(#deep)', 10)}${card(40, 66, 132, 'url(#body)', -8)}
${coin(70, 174, 23)}${coin(112, 181, 19)}${coin(166, 166, 31)}
${glint(206, 50, 11)}${glint(30, 58, 7, LAVENDER)}${glint(214, 122, 6, LAVENDER)}`,
  },
  Chess: {
    width: 261,
    height: 200,
    body: `${SHADES}${backdrop(130, 98, 94)}${shadow(130, 186, 96)}
<path d="M74 183a7 7 0 0 1 7-7h6l7-40h-4a5 5 0 0 1 0-10h5a22 22 0 1 1 26 0h5a5 5 0 0 1 0 10h-4l7 40h6a7 7 0 0 1 7 7v3H74z" transform="translate(-30 0)" fill="url(#lime)"/>
<g transform="translate(82 20) scale(7.4)"><path d="M16.5 18.4c1-2 2.5-5.4 2.5-9.4a7 7 0 0 0-7-7H6.635a1 1 0 0 0-.768 1.64L7 5l-2.32 5.802a2 2 0 0 0 .95 2.526l2.87 1.456L7 18.4z" fill="url(#body)"/><path d="M12 2a7 7 0 0 1 7 7c0 4-1.5 7.4-2.5 9.4h-3.6C14.6 15 15.6 11.5 15.3 8 15 5 13.8 3 12 2z" fill="url(#deep)" fill-opacity="0.8"/><path d="M9.713 12.185 8.5 14.784" stroke="${WHITE}" stroke-opacity="0.55" stroke-width="0.55" stroke-linecap="round"/><circle cx="9.7" cy="6.7" r="0.75" fill="${WHITE}"/><path d="M5 20.2a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v1.4a1 1 0 0 1-1 1H6a1 1 0 0 1-1-1z" fill="url(#body)"/></g>
${glint(42, 62, 10)}${glint(232, 44, 8, LAVENDER)}${glint(92, 34, 6, LAVENDER)}`,
  },
  Customization: {
    width: 329,
    height: 220,
    body: `${SHADES}${backdrop(164, 106, 102)}${shadow(164, 208, 110)}
${phone(118, 14, 96, 190)}${mark(166, 58, 44, INDIGO, VIOLET)}${lines(138, 86, [56, 38], 13, 6)}
<rect x="132" y="118" width="30" height="30" rx="8" fill="url(#lime)"/><rect x="170" y="118" width="30" height="30" rx="8" fill="url(#body)"/><rect x="132" y="156" width="68" height="28" rx="8" fill="${VIOLET}" fill-opacity="0.22"/>
<g transform="rotate(-7 72 96)"><rect x="22" y="54" width="104" height="84" rx="16" fill="url(#paper)"/>
${[76, 96, 116].map((y, i) => `<path d="M38 ${y}h72" stroke="${VIOLET}" stroke-opacity="0.3" stroke-width="5" stroke-linecap="round"/><circle cx="${[88, 58, 98][i]}" cy="${y}" r="7.5" fill="${[INDIGO, VIOLET, LAVENDER][i]}"/>`).join('')}</g>
<g transform="rotate(8 264 108)"><rect x="216" y="62" width="92" height="92" rx="18" fill="url(#deep)"/>
${[
  [242, 88, 'url(#lime)'],
  [282, 88, LAVENDER],
  [242, 128, WHITE],
  [282, 128, CORAL],
]
  .map(([x, y, c]) => `<circle cx="${x}" cy="${y}" r="13" fill="${c}"/>`)
  .join('')}</g>
${glint(62, 34, 9)}${glint(246, 34, 7, LAVENDER)}${glint(300, 182, 6)}`,
  },
  Key: {
    width: 221,
    height: 200,
    body: `${SHADES}${backdrop(110, 98, 92)}${shadow(112, 188, 66)}
<g transform="rotate(-42 110 98)"><rect x="96" y="86" width="104" height="22" rx="9" fill="url(#lime)"/><rect x="156" y="100" width="15" height="28" rx="6" fill="#B9D651"/><rect x="180" y="100" width="15" height="20" rx="6" fill="#B9D651"/>
<circle cx="66" cy="97" r="44" fill="url(#body)"/><circle cx="66" cy="97" r="44" stroke="${WHITE}" stroke-opacity="0.25" stroke-width="4"/><circle cx="52" cy="97" r="14" fill="${NIGHT}" fill-opacity="0.45"/></g>
${glint(44, 44, 10)}${glint(186, 148, 8, LAVENDER)}${glint(36, 128, 6, LAVENDER)}`,
  },
  Shield: {
    width: 203,
    height: 201,
    body: `${SHADES}${backdrop(101, 98, 92)}${shadow(101, 190, 58)}
${shield(101, 24, 118, 150, 'url(#body)')}<path d="M101 24C120 39 139 45 160 46.5V99C160 141 132 162 101 174Z" fill="url(#deep)" fill-opacity="0.7"/>
${shield(101, 42, 86, 114, WHITE, ' fill-opacity="0.14"')}<path d="m78 99 17 17 32-34" stroke="url(#lime)" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"/>
${glint(34, 56, 9)}${glint(176, 42, 8, LAVENDER)}${glint(180, 144, 6)}`,
  },
  Sustainable: {
    width: 208,
    height: 200,
    body: `${SHADES}${backdrop(104, 96, 90)}${shadow(104, 188, 64)}
<path d="M70 150h68l-7 30a9 9 0 0 1-9 7H86a9 9 0 0 1-9-7z" fill="url(#body)"/><rect x="62" y="140" width="84" height="18" rx="9" fill="url(#deep)"/>
<path d="M104 142V74" stroke="#9DBB3C" stroke-width="8" stroke-linecap="round"/>
<path d="M104 84C104 50 130 28 168 28C170 66 146 90 104 90Z" fill="url(#lime)"/><path d="M104 88C116 68 132 52 150 44" stroke="#9DBB3C" stroke-width="4" stroke-linecap="round"/>
<path d="M104 118C102 90 80 72 46 74C46 104 68 124 104 122Z" fill="#B9D651"/><path d="M102 118C92 102 78 92 64 87" stroke="#87A32E" stroke-width="4" stroke-linecap="round"/>
${glint(48, 42, 9, LAVENDER)}${glint(176, 116, 8)}${glint(26, 118, 6)}`,
  },
  SecurityDowngrade: {
    width: 254,
    height: 230,
    body: `${SHADES}${backdrop(127, 110, 104)}${shadow(127, 218, 84)}
${phone(74, 16, 106, 196)}
<path d="M104 104V88a23 23 0 0 1 46 0" stroke="url(#deep)" stroke-width="11" stroke-linecap="round"/><rect x="92" y="100" width="70" height="56" rx="14" fill="url(#deep)"/><circle cx="127" cy="123" r="7" fill="${LIME}"/><path d="M127 126v12" stroke="${LIME}" stroke-width="6" stroke-linecap="round"/>
${lines(100, 174, [54, 34], 12, 6)}
<path d="M186 106a9 9 0 0 1 15.6 0l33 58a9 9 0 0 1-7.8 13.5h-66a9 9 0 0 1-7.8-13.5z" fill="${CORAL}"/><path d="M193.8 127v20" stroke="${WHITE}" stroke-width="8" stroke-linecap="round"/><circle cx="193.8" cy="161" r="4.8" fill="${WHITE}"/>
${pictogram('fingerprint', 44, 92, 46, LAVENDER, 1.8)}${glint(40, 44, 9)}${glint(212, 54, 8, LAVENDER)}${glint(40, 160, 6)}`,
  },
  ImportLedger: {
    width: 350,
    height: 284,
    body: `${SHADES}${backdrop(175, 138, 126)}${shadow(175, 268, 120)}
${phone(64, 38, 112, 216)}${mark(120, 96, 52, INDIGO, VIOLET)}${lines(86, 138, [68, 46], 15, 7)}<rect x="84" y="204" width="72" height="26" rx="13" fill="url(#lime)"/>
${[0, 1, 2].map(i => `<path d="M${196 + i * 13} ${128 - i * 11}a${18 + i * 16} ${18 + i * 16} 0 0 1 0 ${22 + i * 22}" stroke="${VIOLET}" stroke-opacity="${1 - i * 0.28}" stroke-width="7" stroke-linecap="round"/>`).join('')}
<g transform="rotate(14 276 150)"><rect x="250" y="56" width="54" height="190" rx="18" fill="url(#deep)"/><rect x="259" y="74" width="36" height="72" rx="8" fill="${NIGHT}"/>${pictogram('check', 277, 110, 28, LIME, 3)}<circle cx="277" cy="204" r="17" fill="url(#body)"/></g>
${glint(46, 70, 10)}${glint(214, 46, 8, LAVENDER)}${glint(206, 226, 7)}`,
  },
  WalletSetup: {
    width: 201,
    height: 184,
    body: `${SHADES}${backdrop(100, 90, 84)}${shadow(100, 172, 72)}
${card(54, 28, 96, 'url(#deep)', -9)}${coin(136, 50, 20)}
<path d="M34 70a16 16 0 0 1 16-16h98a16 16 0 0 1 16 16v76a16 16 0 0 1-16 16H50a16 16 0 0 1-16-16z" fill="url(#body)"/><path d="M34 72a16 16 0 0 0 16 10h98a16 16 0 0 1 16 16" stroke="${WHITE}" stroke-opacity="0.35" stroke-width="3"/>
<path d="M126 104h44a6 6 0 0 1 6 6v24a6 6 0 0 1-6 6h-44a18 18 0 0 1 0-36z" fill="${PLUM}"/><circle cx="130" cy="122" r="8" fill="url(#lime)"/>${mark(72, 122, 42, WHITE, LIME)}
${glint(30, 40, 8)}${glint(182, 70, 7, LAVENDER)}`,
  },
}
