import { describe, expect, it } from 'vitest'
import { judgeSvg } from './judgeSvg'

const repeat = (times: number, part: string | ((index: number) => string)) =>
  Array.from({ length: times }, (_, i) => (typeof part === 'string' ? part : part(i))).join('')

const svg = (content: string, attributes = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 100 100" ${attributes}>${content}</svg>`

const bytes = (text: string) => new TextEncoder().encode(text)
const base64 = (text: string) => `data:image/svg+xml;base64,${btoa(text)}`

const SQUARE = '<rect width="9" height="9"/>'
/** Each level names the one before ten times. */
const levels = (href: string, count = 9) =>
  `<defs><g id="a0">${SQUARE}</g>${repeat(count, i => `<g id="a${i + 1}">${repeat(10, `<use ${href}="#a${i}"/>`)}</g>`)}</defs>`
const BOMB = levels('href')

const hostile: Record<string, string> = {
  'nested references': svg(`${levels('xlink:href')}<use xlink:href="#a9"/>`),
  'the link under another prefix': svg(
    `${levels('q:href')}<use q:href="#a9"/>`,
    'xmlns:q="http://www.w3.org/1999/xlink"',
  ),
  'references with encoded letters': svg(`${BOMB}<use href="#%619"/>`),
  'a link that an animation sets': svg(`${BOMB}<use><set attributeName="href" to="#a9"/></use>`),
  'an animation from elsewhere': svg(`${BOMB}<use id="u"/><set href="#u" attributeName="href" to="#a9"/>`),
  'a pattern': svg(
    `${BOMB}<pattern id="p" width="1" height="1"><use href="#a9"/></pattern><rect fill="url(#p)"/>`,
  ),
  'a mask in a style': svg(`${BOMB}<mask id="m"><use href="#a9"/></mask><rect style="mask:url('#m')"/>`),
  'a style sheet': svg(
    `${BOMB}<pattern id="p" width="1" height="1"><use href="#a9"/></pattern><style>.x, g rect.y{fill:url(#p)}</style><rect class="z y"/>`,
  ),
  'a style with escaped letters': svg(
    `${BOMB}<pattern id="p" width="1" height="1"><use href="#a9"/></pattern><style>rect{fill:u\\72l(\\23 p)}</style>${SQUARE}`,
  ),
  'a style behind a false comment': svg(
    `${BOMB}<pattern id="p" width="1" height="1"><use href="#a9"/></pattern><style>rect{a:"/*";fill:url(#p);b:"*/"}</style>${SQUARE}`,
  ),
  'a style behind a false rule': svg(
    `${BOMB}<pattern id="p" width="1" height="1"><use href="#a9"/></pattern><style>rect{a:" .none{";fill:url(#p)}</style>${SQUARE}`,
  ),
  'a style around another': svg(
    `${BOMB}<pattern id="p" width="1" height="1"><use href="#a9"/></pattern><style>rect{.none{x:y} fill:url(#p)}</style>${SQUARE}`,
  ),
  'a style sheet in an address': svg(
    `<style>@import "data:text/css,*%7Bfilter:blur(9px)%7D";</style>${SQUARE}`,
  ),
  'paint that passes on to many': svg(
    `<pattern id="p" width="1" height="1">${repeat(200, SQUARE)}</pattern><g fill="url(#p)">${repeat(200, SQUARE)}</g>`,
  ),
  'a marker on each corner': svg(
    `<marker id="m">${repeat(50, SQUARE)}</marker><path d="${repeat(2000, 'h1v1')}" marker-mid="url(#m)"/>`,
  ),
  'large blurs': svg(
    `<filter id="f"><feGaussianBlur stdDeviation="50"/></filter>${repeat(200, '<circle r="50" filter="url(#f)"/>')}`,
  ),
  'a filter named many times': svg(
    `<filter id="f"><feGaussianBlur stdDeviation="50"/></filter><circle r="50" filter="${repeat(200, 'url(#f) ')}"/>`,
  ),
  'blurs in styles': svg(repeat(200, '<circle r="50" style="filter:blur(9px)"/>')),
  'tiny dashes': svg(repeat(20, '<path d="M0 0H100V100H0Z" stroke="red" stroke-dasharray=".0001"/>')),
  'a tiny pattern': svg(
    `<pattern id="p" width="0.0001" height="0.0001">${SQUARE}</pattern><rect width="100" height="100" fill="url(#p)"/>`,
  ),
  'a long outline again and again': svg(
    `<path id="p" d="${repeat(50_000, 'L9 9')}"/>${repeat(50, '<use href="#p"/>')}`,
  ),
  entities: `<!DOCTYPE svg [<!ENTITY a "${SQUARE}">${repeat(7, i => `<!ENTITY ${'bcdefgh'[i]} "${repeat(10, `&${'abcdefg'[i]};`)}">`)}]>${svg('&h;')}`,
  'an embedded document': svg(`<image href="${base64(svg(`${BOMB}<use href="#a9"/>`))}"/>`),
  'an embedded document with entities': svg(
    `<image href="${base64(`<!DOCTYPE svg [<!ENTITY a "b">]>${svg('&a;')}`)}"/>`,
  ),
  'many elements': svg(repeat(25_000, '<rect/>')),
  'many elements that move': svg(
    `${repeat(9000, '<rect/>')}<rect><animate attributeName="x" to="9"/></rect>`,
  ),
  'columns within columns': svg(
    `<foreignObject><div xmlns="http://www.w3.org/1999/xhtml">${'<div style="columns:2">'.repeat(99)}${'</div>'.repeat(99)}</div></foreignObject>`,
  ),
  'rules that look far': svg(
    `<style>${repeat(3000, i => `g:has(rect~rect~.x${i}) rect{fill:red}`)}</style>${repeat(5000, SQUARE)}`,
  ),
  depth: svg('<g>'.repeat(4000) + '</g>'.repeat(4000)),
  'a circle of references': svg(
    '<g id="a"><use href="#b"/><use href="#b"/></g><g id="b"><use href="#a"/><use href="#a"/></g>',
  ),
  'no document': '\u001f\u008b compressed',
  'a broken document': '<svg xmlns="http://www.w3.org/2000/svg"><g></svg>',
}

const real: Record<string, string> = {
  'thousands of shapes': svg(
    repeat(6000, i => `<rect x="${i % 100}" y="${i / 100}" width="1" height="1" fill="#a0${i % 10}"/>`),
  ),
  'pixels by reference': svg(
    `<defs><rect id="a" width="1" height="1"/></defs>${repeat(2304, i => `<use href="#a" x="${i % 48}"/>`)}`,
  ),
  'gradients, masks and clips, as drawing programs write them': `\ufeff<?xml version="1.0" encoding="utf-8"?>
    <!-- Generator -->
    <!DOCTYPE svg PUBLIC "-//W3C//DTD SVG 1.1//EN" "http://www.w3.org/Graphics/SVG/1.1/DTD/svg11.dtd" [
      <!ENTITY ns_svg "http://www.w3.org/2000/svg">
    ]>
    <svg version="1.1" id="Layer_1" xmlns="&ns_svg;" viewBox="0 0 800 800" style="enable-background:new 0 0 800 800;">
      <style type="text/css">.st0{fill:url(#SVGID_1_);} .st1{clip-path:url(#SVGID_2_);opacity:0.5} /* it's */</style>
      <linearGradient id="SVGID_1_"><stop offset="0" style="stop-color:#FFF"/><stop offset="1"/></linearGradient>
      <clipPath id="SVGID_2_"><path d="M0 0h9v9z"/></clipPath>
      <mask id="m"><rect width="800" height="800" fill="url(#SVGID_1_)"/></mask>
      <g mask="url(#m)">${repeat(600, '<path class="st0" d="M1.123456 2.5c1 2 3 4 5 6z"/>')}</g>
      ${repeat(600, '<g class="st1"><path class="st0" d="M1 2z"/></g>')}
    </svg>`,
  'a few filters': svg(
    `<filter id="f"><feTurbulence baseFrequency=".02" numOctaves="3"/><feDisplacementMap in="SourceGraphic" scale="9"/></filter>
     <filter id="s"><feDropShadow dx="1"/></filter><g filter="url(#f)">${repeat(50, SQUARE)}</g>${repeat(10, '<circle r="9" filter="url(#s)"/>')}`,
  ),
  movement: svg(
    `<style>@keyframes turn{to{transform:rotate(360deg)}} .t{animation:turn 9s linear infinite}</style>
     <circle id="c" r="9" class="t"><animate attributeName="fill" values="#fff;#000" dur="3s" repeatCount="indefinite"/></circle>${repeat(200, SQUARE)}`,
  ),
  'a photo within': svg(
    `<image width="100" height="100" xlink:href="data:image/png;base64,${'iVBO'.repeat(500_000)}"/>`,
  ),
  'a drawing within': svg(`<image href="${base64(svg(repeat(100, SQUARE)))}"/>`),
  'a font and wrapped text': svg(
    `<style>@font-face{font-family:"A";src:url(data:font/woff2;base64,${'AAAA'.repeat(20_000)})} text{font-family:"A"}</style>
     ${repeat(300, '<text>Sword of &#34;Rage&#34;</text>')}<foreignObject width="100" height="100"><p xmlns="http://www.w3.org/1999/xhtml">Text</p></foreignObject>`,
  ),
  'dots and dashes': svg(
    `<pattern id="p" width="4" height="4" patternUnits="userSpaceOnUse"><circle r="1"/></pattern><rect width="100" height="100" fill="url(#p)"/>
     <marker id="m"><path d="M0 0L9 9z"/></marker>${repeat(50, '<path d="M0 0H100" stroke-dasharray="2 1" marker-end="url(#m)"/>')}`,
  ),
  'layers with names in any language': svg(
    '<g id="图层 1"><linearGradient id="渐变"/><path fill="url(#渐变)"/></g><g id="Group 1"><g id="Group 2"/></g>',
  ),
}

describe('An SVG document of a stranger', () => {
  it.each(Object.entries(hostile))('is not drawn with %s', (_, text) => {
    const start = performance.now()
    expect(() => judgeSvg(bytes(text))).toThrow()
    expect(performance.now() - start).toBeLessThan(4000)
  })

  it.each(Object.entries(real))('is drawn with %s', (_, text) => {
    const drawn = judgeSvg(bytes(text))
    expect(drawn).toMatch(/^(<!--.*-->\s*)?<svg/)
    expect(drawn).not.toMatch(/<!DOCTYPE|&ns_svg/)
  })

  it.each([
    '<?',
    '<!DOCTYPE [',
    "<!ENTITY a '",
    '/*',
    'url(',
    '{',
    '"',
    "'",
    '\\',
    '#',
    '&a;',
    'a{}',
    ';',
    '.a{opacity:0}',
    '*{opacity:0}',
  ])('takes no time to refuse or read a hundred thousand times %s', part => {
    const start = performance.now()
    for (const text of [
      part.repeat(300_000 / part.length),
      svg(
        `<style>url(${part.replace(/[<&]/g, '').repeat(300_000 / part.length)}</style>${repeat(5000, SQUARE)}`,
      ),
      `<!DOCTYPE svg [${part.repeat(300_000 / part.length)}`,
    ]) {
      try {
        judgeSvg(bytes(text))
      } catch {}
    }
    expect(performance.now() - start).toBeLessThan(4000)
  })
})
