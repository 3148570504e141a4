/*
 * Holds redrawSvg to four promises: hostile drawings cost little time, real ones keep their
 * shapes, unknown content is left out, and styles come out as a browser would apply them. Drawings
 * are built as text, turned into bytes, redrawn, and compared as text again, either whole or
 * without the outer svg element. Tables of named drawings and style sheets feed the repeated
 * cases. Every call of redrawSvg begins with a new Budget, so no case uses up the steps of
 * another.
 */
import { describe, expect, it } from 'vitest'
import { HOSTILE_DRAWINGS } from '../../../localnet/services/hostileDrawings'
import { HostileSvg } from './readSvg'
import { redrawSvg } from './redrawSvg'

/**
 * A function gets the index, counted from 0, so that the parts can differ; a string is repeated as
 * it is.
 */
const repeat = (times: number, part: string | ((index: number) => string)) =>
  Array.from({ length: times }, (_, i) => (typeof part === 'string' ? part : part(i))).join('')

/**
 * Attributes go on the root itself, after the viewBox. Both namespaces are declared, so content
 * may use href and xlink:href alike.
 */
const svg = (content: string, attributes = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" viewBox="0 0 100 100" ${attributes}>${content}</svg>`

const redraw = (text: string) => redrawSvg(new TextEncoder().encode(text))
/** What is left of the drawing's content. */
const contentOf = async (text: string) =>
  /^<svg[^>]*?(?:\/>|>(.*)<\/svg>)$/s.exec(await redraw(text))?.[1] ?? ''
/**
 * btoa throws on letters above U+00FF, so a drawing passed in here must keep to Latin ones.
 */
const base64 = (text: string) => `data:image/svg+xml;base64,${btoa(text)}`

const SQUARE = '<rect width="9" height="9"/>'

/**
 * Each key becomes part of a test's title. The photo within has 4 × 500,000 = 2,000,000 letters,
 * more than the 1,500,000 that a document may have; it passes because takePhotos sets it aside
 * before the budget counts letters.
 */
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

/** What a rectangle is filled with in the end. */
const styles: [fill: string | undefined, css: string, attributes?: string, around?: string][] = [
  ['red', 'rect{fill:red}', 'fill="blue"'],
  ['red', '.a{fill:red} rect{fill:blue}'],
  ['red', '#i{fill:red} .a.b{fill:blue}'],
  ['red', '.a{fill:blue} .b{fill:red}'],
  ['red', '.a{fill:red !important} #i{fill:blue}', 'style="fill:green"'],
  ['red', '.a{fill:blue}', 'style="fill:red"'],
  ['red', 'g > .a{fill:red} svg > .a{fill:blue}'],
  ['red', '#o rect{fill:red} .a{fill:blue}'],
  ['red', '.o .a{fill:red} .a .o{fill:blue}'],
  ['red', 'rect, circle{fill:red} .a:hover{fill:blue} [id]{fill:blue}'],
  ['red', '@media (prefers-color-scheme:dark){.a{fill:blue}} @media screen{.a{fill:red}}'],
  ['red', '.a{fill:red;fill:color(display-p3 1 0 0)}'],
  ['red', '/* .a{fill:blue} */ .a{fill:var(--brand, red)} <!-- '],
  ['red', ':root{--x:var(--y);--y:red} g{--y:blue} .a{fill:var(--x)}'],
  [undefined, ':root{--x:var(--y);--y:var(--x)} .a{fill:var(--x)}'],
  ['red', '.a{fill:blue}', `style="/* a; */ fill:red; font-family:'A;fill:blue'"`],
  ['red', '.a{fill:blue;b:"}.a{fill:blue}"} .a{fill:red}'],
  [undefined, '.a{fill:u\\72l(#i)} .b{background:url(https://evil.example/)}'],
]

/**
 * The PNG signature and the start of an IHDR chunk that gives 2 by 2 pixels, then zeros: a header
 * to measure, but no picture to decode. These are 8 + 16 + 99 = 123 bytes, which divide by 3, so
 * the base64 ends without '=' and more letters can be appended to it.
 */
const PIXELS = btoa(`\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\0\x02\0\0\0\x02${'\0'.repeat(99)}`)

describe('A drawing of a stranger', () => {
  it.each(Object.entries(HOSTILE_DRAWINGS))('takes no time to judge with %s', async (_, text) => {
    // Processor time, not time on the clock: pauses in which the budget lets the screen answer
    // don't count, nor does other work on the machine.
    const start = process.cpuUsage()
    try {
      // Drawn or refused, both are fine here; only the time matters.
      await redraw(text)
    } catch {}
    // cpuUsage counts microseconds, so the limit is 1000 milliseconds.
    expect(process.cpuUsage(start).user / 1000).toBeLessThan(1000)
  })

  // Keys of HOSTILE_DRAWINGS that must be refused outright. The case above runs all of them and
  // doesn't ask how they end.
  it.each([
    'nested references',
    'references with encoded letters',
    'a mask on a link',
    'a pattern on a link',
    'a pattern in a style',
    'a pattern behind a wrong colour',
    'a pattern behind a number',
    'a pattern with a second colour',
    'a marker behind a colour',
    'a circle of references',
    'an embedded drawing',
    'embedded photos',
    'one photo many times',
    'effects that double',
    'effects that double what they name',
    'curves from far away',
    'curves that are drawn larger',
    'a megabyte that crosses itself',
  ])('is not drawn with %s', async name => {
    // The class matters: an ordinary error, such as one from parsing, would not do.
    await expect(redraw(HOSTILE_DRAWINGS[name]!)).rejects.toThrow(HostileSvg)
  })

  it.each(Object.entries(real))('is drawn with %s', async (_, text) => {
    const drawn = await redraw(text)
    // Nothing that is seen has gone.
    for (const name of [
      'path',
      'rect',
      'circle',
      'use',
      'image',
      'text',
      'linearGradient',
      'mask',
      'filter',
    ]) {
      // Splitting gives one piece more than there are opening tags, on both sides. Closing tags
      // begin with '</' and don't count, nor do shapes inside a base64 address.
      expect(drawn.split(`<${name}`).length).toBe(text.split(`<${name}`).length)
    }
  })

  it('holds nothing but what is known', async () => {
    const drawn = await redraw(
      svg(
        `<script>alert(1)</script><g onclick="alert(1)" data-x="1"><a href="javascript:alert(1)">${SQUARE}</a></g>
         <foreignObject><p xmlns="http://www.w3.org/1999/xhtml">HTML</p></foreignObject><title>T</title>
         <rect fill="url(https://evil.example/#a)"><animate attributeName="x" to="9"/></rect>
         <image href="https://evil.example/a.png"/><use href="https://evil.example/a.svg#a"/><x:rect/>
         <style>@import "https://evil.example/"; rect{fill:url(https://evil.example/)}</style>`,
        'onload="alert(1)" xmlns:x="urn:x"',
      ),
    )
    // Names and addresses are searched for in the whole output, so it makes no difference where
    // something would have slipped through.
    expect(drawn).not.toMatch(/alert|evil|script|HTML|foreign|animate|style>|title|data-|x:rect/)
    // The link has become a plain group, and the sheet's rule is written into each rectangle. A
    // fill from elsewhere turns into a reference to nothing instead of vanishing, since without
    // any fill the shape would be painted black.
    expect(drawn).toContain(
      '<g><g><rect width="9" height="9" style="fill:url(#none)"/></g></g><rect style="fill:url(#none)"/><image/><use/></svg>',
    )
  })

  it.each(styles)('is filled with %s by %s', async (fill, css, attributes = '') => {
    // The rectangle answers to rect, #i, .a and .b inside #o and .o. With '.a{fill:red !important}
    // #i{fill:blue}' and a green style attribute, styleFinder first lists red (1000), blue
    // (1,000,000), green, then moves the important one to the end, so red wins. '<' is escaped
    // because the sheet stands in XML text.
    const drawn = await contentOf(
      svg(
        `<style>${css.replace(/</g, '&lt;')}</style><g id="o" class="o"><rect id="i" class="a b" ${attributes}/></g>`,
      ),
    )
    // Looks for 'fill:' as in a style, so a fill attribute isn't found. Undefined means that no
    // fill was written there.
    expect(/fill:([^;"]*)/.exec(drawn)?.[1]).toBe(fill)
  })

  it('is as large as its styles say', async () => {
    // Sizes from styles end up as attributes. 9pt replaces the width, but a height of 9 without a
    // unit is no valid CSS length, so the attribute's 6 stays; the calc() is left out.
    expect(await contentOf(svg('<rect width="5" height="6" style="width:9pt;height:9;x:calc(1px)"/>'))).toBe(
      '<rect width="9pt" height="6"/>',
    )
  })

  it('lets nothing reach out of its own place', async () => {
    // The parameter 'a=b' keeps takePhotos from matching this address. Quote and tag come only
    // after more than 120,000 proper base64 letters, so a look at its beginning would not find
    // them.
    const photo = `data:image/png;a=b;base64,${PIXELS}${'AAAA'.repeat(30_000)}&quot;>&lt;script/>${'AAAA'.repeat(999)}`
    // The open bracket must not swallow the fill after it, and the address is dropped whole, not
    // cut short.
    expect(await contentOf(svg(`<rect style="font-family:(;fill:red"/><image href="${photo}"/>`))).toBe(
      '<rect style="fill:red"/><image/>',
    )
  })

  it('finds what it refers to, whatever that is called', async () => {
    // A space, letters beyond ASCII, brackets and an apostrophe: each would need quotes or escapes
    // within url().
    const ids = ['a b', '渐变', 'x(1)', "it's"]
    const drawn = await contentOf(
      svg(
        ids
          .map(id => `<linearGradient id="${id}"/><rect fill="url(&quot;#${encodeURIComponent(id)}&quot;)"/>`)
          .join(''),
      ),
    )
    // Ids are numbered anew from n0 in the order of the document, and the references follow them.
    expect(drawn).toBe(repeat(4, i => `<linearGradient id="n${i}"/><rect fill="url(#n${i})"/>`))
  })

  it('shows the first choice that everybody can read', async () => {
    // The first asks for an extension and the second for a language, so the circle is the first
    // without conditions. The rectangle after it is dropped too.
    const choice = '<foreignObject requiredExtensions="urn:x"/><g systemLanguage="fr"/><circle/><rect/>'
    expect(await contentOf(svg(`<switch>${choice}</switch>`))).toBe('<g><circle/></g>')
  })

  it('draws dashes that nobody can tell apart as a line', async () => {
    const line = (dashes: string) =>
      contentOf(svg(`<path d="M0 0H100" stroke="red" stroke-dasharray="${dashes}"/>`))
    expect(await line('4 2')).not.toContain('none')
    // On a line of 100 units, '4 2' makes about 17 dashes, but '.0001' would make half a million.
    expect(await line('.0001')).toContain('stroke-dasharray:none')
  })

  it('holds the photos and drawings that are in it', async () => {
    const photo = `data:image/png;base64,${PIXELS}`
    const within = svg(`<image href="${photo}"/><script/>`)
    const drawn = await redraw(
      svg(`<image href="${photo}"/><image href="${base64(within)}"/><image href="data:,x"/>`),
    )
    // An image without an address still matches, with undefined as its group, so the three keep
    // their places.
    const [first, second, third] = Array.from(
      drawn.matchAll(/<image(?: xlink:href="([^"]*)")?/g),
      found => found[1],
    )
    expect(first).toBe(photo)
    // A drawing within is redrawn by the same rules: the result equals that of redrawing it alone,
    // with its script gone and its photo kept.
    expect(atob(second!.split(',')[1]!)).toBe(await redraw(within))
    expect(third).toBeUndefined()
  })

  it('shows the photo behind an empty drawing', async () => {
    const photo = `data:image/png;base64,${PIXELS}`
    const drawn = await contentOf(svg('', `style="background-image:url(${photo});background-size:contain"`))
    // A root without content, but with a background, gets an image as large as itself.
    expect(drawn).toBe(`<image x="0" y="0" width="100%" height="100%" xlink:href="${photo}"/>`)
  })

  it.each(['no drawing', '<svg xmlns="http://www.w3.org/2000/svg"><g></svg>', '<html/>'])(
    'is not %s',
    async text => {
      // Any error will do here, not just HostileSvg.
      await expect(redraw(text)).rejects.toThrow()
    },
  )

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
    '(',
    ' ',
    'a',
    '1',
    '.a{opacity:0}',
    '*{opacity:0}',
    'var(--a,',
  ])('takes no time to refuse or read a hundred thousand times %s', async part => {
    const lots = part.repeat(300_000 / part.length)
    // These letters would end the attribute or break the XML, and the text would never get as far
    // as the readers of styles, paths and numbers.
    const written = lots.replace(/[<&"]/g, '')
    const attributes = [
      'd',
      'viewBox',
      'transform',
      'patternTransform',
      'style',
      'class',
      'stroke-dasharray',
      'x',
      'id',
    ]
    // The part alone, in a sheet behind an unclosed url( with 5000 elements to style, in a DOCTYPE
    // that never ends, and in each attribute by itself.
    for (const text of [
      lots,
      svg(`<style>url(${written}</style>${repeat(5000, SQUARE)}`),
      `<!DOCTYPE svg [${lots}`,
      ...attributes.map(name => svg(`<path stroke="red" ${name}="${written}"/>`)),
    ]) {
      // Measured anew for each document, so that one slow reader can't hide behind the others.
      const start = process.cpuUsage()
      try {
        await redraw(text)
      } catch {}
      expect(process.cpuUsage(start).user / 1000).toBeLessThan(1000)
    }
  })
})
