/*
 * Turns a tree of SvgNode back into SVG markup. One recursive closure appends pieces to a shared
 * array in document order, and the array is joined once at the end. A child whose isDrawn is false
 * is left out together with everything beneath it.
 */
import type { SvgNode } from './parseSvg'

const LETTERS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
const escaped = (text: string) =>
  /[&<>"]/.test(text) ? text.replace(/[&<>"]/g, letter => LETTERS[letter]!) : text

const ROOT = ' xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink"'

/** Photos and drawings within it stand in `pictures`, under their number. */
export function writeSvg(svg: SvgNode, pictures: { address: string }[]): string {
  const parts: string[] = []
  const write = ({ name, attributes, style, children, parent }: SvgNode) => {
    // The namespaces go on the node without a parent, so writeSvg has to start at the root: from
    // an inner node, the xlink prefix would stay undeclared.
    parts.push('<', name, parent ? '' : ROOT)
    // Older readers know links only under this name.
    for (const [key, value] of attributes) {
      // 'photo:2' becomes the address of pictures[2].
      const written =
        key === 'href' && value.startsWith('photo:')
          ? pictures[Number(value.slice(6))]!.address
          : escaped(value)
      parts.push(' ', key === 'href' ? 'xlink:href' : key, '="', written, '"')
    }
    if (style.size > 0) {
      parts.push(' style="', escaped(Array.from(style, pair => pair.join(':')).join(';')), '"')
    }
    if (children.length === 0) {
      parts.push('/>')
      return
    }
    parts.push('>')
    for (const child of children) {
      if (typeof child === 'string') parts.push(escaped(child))
      else if (child.isDrawn) write(child)
    }
    parts.push('</', name, '>')
  }
  write(svg)
  return parts.join('')
}
