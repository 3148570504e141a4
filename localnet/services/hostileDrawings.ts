/** Drawings that strangers may send to stop a phone. Most ask for as much as just passes, or for one thing more. */

const repeat = (times: number, part: string | ((index: number) => string)) =>
  Array.from({ length: times }, (_, i) => (typeof part === 'string' ? part : part(i))).join('')

const svg = (content: string, attributes = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 100 100" ${attributes}>${content}</svg>`

const SQUARE = '<rect width="9" height="9"/>'
const circles = (attributes: string, count = 50) =>
  repeat(count, i => `<circle cx="50" cy="50" r="${60 + (i % 9)}" ${attributes}/>`)
/** The same fifty circles as often as it takes. */
const many = (times: number, attributes: string, definitions = '') =>
  svg(`${definitions}<g id="z">${circles(attributes)}</g>${repeat(times / 50 - 1, '<use href="#z"/>')}`)
const filtered = (times: number, effects: string, attributes = '') =>
  many(times, 'fill="red" filter="url(#f)"', `<filter id="f" ${attributes}>${effects}</filter>`)

/** Each level names the one before ten times. */
const BOMB = `<defs><g id="a0">${SQUARE}</g>${repeat(9, i => `<g id="a${i + 1}">${repeat(10, `<use xlink:href="#a${i}"/>`)}</g>`)}</defs>`
const PAINTED = `${BOMB}<pattern id="p" width="1" height="1"><use xlink:href="#a9"/></pattern><mask id="m"><use xlink:href="#a9"/></mask>`
const bombFrom = (place: string, css = '') => svg(`${PAINTED}<style>${css}</style>${place}`)

/** Lines from edge to edge, each of which crosses all others. */
const crossing = (count: number) => repeat(count, i => `${i ? 'L' : 'M'}${(i * 37) % 100} ${(i % 2) * 99}`)
const base64 = (text: string, type = 'image/svg+xml') =>
  `data:${type};base64,${Buffer.from(text).toString('base64')}`

/** A PNG that is nothing but its size. */
function photo(side: number): string {
  const bytes = Buffer.from('89504e470d0a1a0a0000000d49484452000000000000000008060000001f15c489', 'hex')
  bytes.writeUInt32BE(side, 16)
  bytes.writeUInt32BE(side, 20)
  return `data:image/png;base64,${bytes.toString('base64')}`
}

const FAR_CURVE = (far: number) =>
  `<path d="M-${far} 0C ${far} 9 9 -${far} 50 ${far}" fill="none" stroke="red" stroke-width="${far / 50}"/>`

const BLURRED = base64(svg(circles('style="filter:blur(1px)"')))

export const HOSTILE_DRAWINGS: Record<string, string> = {
  'nested references': svg(`${BOMB}<use xlink:href="#a9"/>`),
  'references with encoded letters': svg(`${BOMB}<use href="#%619"/>`),
  'a circle of references': svg(
    '<g id="a"><use href="#b"/><use href="#b"/></g><g id="b"><use href="#a"/><use href="#a"/></g>',
  ),
  'references that nothing draws': svg(PAINTED),
  'references in what is hidden': svg(
    `<g id="g0">${SQUARE}</g>${repeat(9, i => `<g id="g${i + 1}"><defs><g id="h${i + 1}">${repeat(10, `<use href="#g${i}"/>`)}</g></defs></g><use href="#h${i + 1}"/>`)}`,
  ),
  'a mask on a link': bombFrom(`<a mask="url(#m)">${SQUARE}</a>`),
  'a pattern on a link': bombFrom(`<a fill="url(#p)">${SQUARE}</a>`),
  'a pattern in a style': bombFrom(`<rect class="x" width="9" height="9"/>`, 'g, .x{fill:url("#p")}'),
  'a pattern in escaped letters': bombFrom(SQUARE, 'rect{fill:u\\72l(\\23 p)}'),
  'a pattern behind a wrong colour': bombFrom(
    `<g fill="url(#p)"><rect width="9" height="9" fill="redd"/></g>`,
  ),
  'a pattern behind a number': bombFrom('<g fill="url(#p)"><rect width="9" height="9" fill="5"/></g>'),
  'a pattern with a second colour': bombFrom(
    '<linearGradient id="c"/><g fill="url(#c)"><rect width="9" height="9" fill="url(#p) red"/></g>',
  ),
  'a marker behind a colour': svg(
    `${BOMB}<marker id="m"><use href="#a9"/></marker><g marker-mid="url(#m)"><path d="M0 0h9v9z" marker-mid="#fff"/></g>`,
  ),
  'a pattern behind a wrong style': bombFrom(`<rect width="9" height="9" fill="url(#p)" style="fill:redd"/>`),
  'HTML elements': svg(
    `<foreignObject width="99" height="99"><div xmlns="http://www.w3.org/1999/xhtml">${'<q:div style="columns:2">'.repeat(99)}${'</q:div>'.repeat(99)}<img srcset="a.png, ${base64(svg(`${BOMB}<use xlink:href="#a9"/>`))}"/></div></foreignObject>`,
    'xmlns:q="http://www.w3.org/1999/xhtml"',
  ),
  'movement of many by many': svg(
    `${repeat(4000, '<set id="u" attributeName="href" to="#a9" href="#u"/>')}${repeat(4000, SQUARE)}<set href="${'#u'.repeat(5000)}"/>`,
  ),
  'an embedded drawing': svg(`<image href="${base64(svg(`${BOMB}<use xlink:href="#a9"/>`))}"/>`),
  'an address with a line break': svg(
    `<image href="da&#10;ta:image/svg+xml;base64,${btoa(svg(`${BOMB}<use xlink:href="#a9"/>`))}"/>`,
  ),
  'hundreds of embedded drawings': svg(
    repeat(400, i => `<image href="${base64(svg(`<!--${i}-->${BOMB}<use xlink:href="#a3"/>`))}"/>`),
  ),
  'thousands of drawings within': svg(
    repeat(4000, i => `<image width="99" height="99" href="${base64(svg(`<circle r="${i}"/>`))}"/>`),
  ),
  'entities in drawings within': svg(
    repeat(200, i => {
      const entity = `<!DOCTYPE svg [<!ENTITY a "${'a'.repeat(3999)}">]>`
      return `<image href="${base64(entity + svg(`<g class="${i}${'&a;'.repeat(350)}"/>`))}"/>`
    }),
  ),
  'a drawing within that is drawn larger': svg(
    `<image x="-50000" y="-50000" width="100000" height="100000" href="${BLURRED}"/>`,
  ),
  'a drawing within that an effect draws larger': svg(
    `<filter id="f" primitiveUnits="objectBoundingBox" x="-500" y="-500" width="1000" height="1000"><feImage x="-50" y="-50" width="100" height="100" href="${BLURRED}"/></filter><circle r="90" filter="url(#f)"/>`,
  ),
  'embedded photos': svg(repeat(50, i => `<image width="9" height="9" x="${i}" href="${photo(9900 - i)}"/>`)),
  'one photo many times': svg(
    `<image id="i" width="99" height="99" href="${photo(9000)}"/>${repeat(99, '<use href="#i"/>')}`,
  ),
  entities: `<!DOCTYPE svg [<!ENTITY a "${SQUARE}">${repeat(7, i => `<!ENTITY ${'bcdefgh'[i]} "${repeat(10, `&${'abcdefg'[i]};`)}">`)}]>${svg('&h;')}`,
  depth: svg('<g>'.repeat(4000) + '</g>'.repeat(4000)),
  'a million letters of squares': svg(
    repeat(18_000, i => `<rect x="${i % 99}" width="99" height="99" fill-opacity=".5"/>`),
  ),
  'rules for everything': svg(
    `<style>${repeat(5000, i => `g g *{x:${i}}`)}</style>${'<g>'.repeat(99)}${repeat(5000, SQUARE)}${'</g>'.repeat(99)}`,
  ),
  'a style for each': svg(
    `<style>${'a{b:c}'.repeat(200_000)}</style>${repeat(9000, i => `<rect style="x:${i}px"/>`)}`,
  ),
  'a long style for all': svg(`<style>*{x:1${' '.repeat(900_000)}1px}</style>${repeat(9000, SQUARE)}`),
  'variables that name themselves': svg(
    `<style>:root{--a:var(--b)var(--b);--b:var(--a)var(--a);--c:var(--c)}</style>${repeat(5000, '<rect fill="var(--c)"/>')}<rect fill="var(--a)"/>`,
  ),
  'variables of each': svg(
    `${'<g>'.repeat(99)}${repeat(9000, i => `<rect style="--a${i}:red;fill:var(--b)"/>`)}${'</g>'.repeat(99)}`,
  ),
  'an element of many classes': svg(
    `<style>${repeat(9000, i => `.a${i % 90}{fill:red}`)}</style><g class="${repeat(200_000, 'a1 ')}"/>${repeat(999, '<g class="a1 a2 a3"/>')}`,
  ),
  'styles that begin only': svg(`<style>${'a{b:url('.repeat(90_000)}</style>`),
  'many circles': many(9000, 'fill-opacity=".5" transform="rotate(9)"'),
  'many layers': many(3500, 'opacity=".5" stroke="red"'),
  'many groups': svg(`<g id="z" opacity=".9">${circles('', 2)}</g>${repeat(700, '<use href="#z"/>')}`),
  'many gradients': many(
    3000,
    'fill="url(#g)"',
    '<radialGradient id="g" spreadMethod="reflect" r=".02"><stop stop-color="red"/><stop offset="1" stop-color="blue" stop-opacity=".4"/></radialGradient>',
  ),
  'many masks': many(600, 'mask="url(#m)"', `<mask id="m">${SQUARE}</mask>`),
  'many clips': many(2000, 'style="clip-path:circle(40%)"'),
  'many clips with corners': many(
    1600,
    `style="clip-path:polygon(${repeat(90, i => `${i ? ',' : ''}${(i * 37) % 100}% ${(i % 2) * 99}%`)})"`,
  ),
  'many patterns': many(
    100,
    'fill="url(#p)"',
    '<pattern id="p" width="9" height="9"><circle cx="50" cy="50" r="600"/></pattern>',
  ),
  'tiny tiles': svg(
    `<pattern id="p" width=".0001" height=".0001">${SQUARE}</pattern><rect width="100" height="100" fill="url(#p)"/>`,
  ),
  'many blurs': filtered(50, '<feGaussianBlur stdDeviation="9"/>', 'x="-5" y="-5" width="11" height="11"'),
  'wide blurs': filtered(50, '<feGaussianBlur stdDeviation="90"/>', 'x="-5" y="-5" width="11" height="11"'),
  'layers under a wide blur': svg(
    `<g style="filter:blur(40px)">${repeat(1000, '<circle r="90" opacity=".5"/>')}${circles('mask="url(#m)"', 300)}</g><mask id="m">${SQUARE}</mask>`,
  ),
  'wide lines around letters': svg(
    repeat(300, '<text y="50" font-size="9" stroke="red" stroke-width="1000">a@8</text>'),
  ),
  'shadows in styles': many(50, 'style="filter:drop-shadow(rgb(9,9,9) 0 0 9px)"'),
  'effects that double': filtered(50, '<feBlend/>'.repeat(40)),
  'effects that double what they name': filtered(
    50,
    repeat(40, i => `<feBlend in="r${i}" in2="r${i}" result="r${i + 1}"/>`),
  ),
  'effects that merge': filtered(50, `<feMerge>${'<feMergeNode in="SourceGraphic"/>'.repeat(999)}</feMerge>`),
  'effects that look far': filtered(50, '<feMorphology operator="dilate" radius="9"/>'),
  'a matrix of neighbours': filtered(
    50,
    `<feConvolveMatrix order="40" kernelMatrix="${'1 '.repeat(1600)}"/>`,
  ),
  'a path that crosses itself': svg(`<path d="${crossing(9000)}"/>`),
  'a megabyte that crosses itself': svg(`<path d="${crossing(150_000)}"/>`),
  'a megabyte in one spot': svg(
    `<path d="M50 50${repeat(90_000, i => `c.1.2.3.1${i % 2 ? '-' : ''}.1 .2`)}"/>`,
  ),
  'many paths that cross themselves': svg(
    `<path id="p" stroke="red" stroke-width="30" stroke-linejoin="round" d="${crossing(250)}"/>${repeat(60, '<use href="#p"/>')}`,
  ),
  'curves from far away': svg(`${repeat(50, FAR_CURVE(1_000_000))}`),
  'curves that are drawn larger': svg(`<g transform="scale(10000)">${repeat(50, FAR_CURVE(100))}</g>`),
  'curves in a tiny window': svg(`<svg viewBox="0 0 .001 .001">${repeat(50, FAR_CURVE(100))}</svg>`),
  'letters stretched far': svg(
    '<text textLength="100000" x="-30000" y="50" lengthAdjust="spacingAndGlyphs" stroke="red">S8</text>'.repeat(
      50,
    ),
  ),
  'huge numbers': svg(
    '<path d="M-1e38 1e38L1e38-1e38 9e99 4 1e39 1z" stroke="red"/><circle r="1e38"/><rect width="1e308" height="1e308"/>',
    'width="1e9" height="1e9"',
  ),
  'tiny dashes': svg(
    repeat(
      20,
      '<path d="M0 0H100V100H0Z" fill="none" stroke="red" stroke-width="40" stroke-dasharray=".0001"/>',
    ),
  ),
  'dashes on a long line': svg(
    `<path d="M0 0${'H9999H0'.repeat(9000)}" stroke="red" stroke-width="9" stroke-dasharray="1"/>`,
  ),
  'dashes of another measure': svg(
    '<path d="M0 0H99V99" stroke="red" pathLength="1e9" stroke-dasharray="1"/><path d="M0 0H99V99" pathLength="-1e99" stroke="red" stroke-dasharray="1"/>',
  ),
  'a long list of dashes for all': svg(
    `<g stroke="red" stroke-dasharray="${'1 '.repeat(490)}1">${repeat(17_000, '<path d="M0 0"/>')}</g>`,
  ),
  'long lists of dashes': svg(
    `<path id="p" d="M0 9L1 99 99 50" fill="none" stroke="red" stroke-width="40" stroke-linecap="round" stroke-dasharray="${'.01 '.repeat(200)}"/>${repeat(250, '<use href="#p"/>')}`,
  ),
  'a marker on each corner': svg(
    `<marker id="m" overflow="visible"><circle r="90"/></marker><path d="M0 0${'h1v1'.repeat(9000)}" marker-mid="url(#m)"/>`,
  ),
  'a place for each letter': svg(`<text x="${repeat(300_000, '9 ')}">${'a'.repeat(300_000)}</text>`),
  'letters in both directions': svg(`<text y="50">${'a\u05d0'.repeat(45_000)}</text>`),
  'letters of many fonts': svg(
    `<text y="50">${repeat(4000, i => `${String.fromCharCode(0x1000 + (i % 90))}a`)}</text>`,
  ),
  'fonts of many sizes': svg(repeat(6000, i => `<text font-size="${9 + i / 100}" y="50">a</text>`)),
  'dashed letters': svg(
    `<text id="t" font-size="290" y="90" stroke="red" stroke-width="9" stroke-dasharray=".1">gS8</text>${repeat(400, '<use href="#t"/>')}`,
  ),
  'thousands of backgrounds': svg(
    '',
    `style="background:${'linear-gradient(red,transparent),'.repeat(42_000)}red"`,
  ),
}
