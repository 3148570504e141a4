import { SaxesParser } from 'saxes'
import { HostileSvg } from './readSvg'

export interface SvgNode {
  /** Without the prefix of its namespace, in lower case. */
  name: string
  attributes: [name: string, value: string][]
  children: SvgNode[]
  text: string
}

/** Whatever draws the document goes down as deep, and some of it can't. */
const DEEPEST = 250
const MOST_ELEMENTS = 40_000

const localName = (name: string) => name.slice(name.indexOf(':') + 1).toLowerCase()

/** Fails for anything but a well-formed document: browsers don't draw others either. */
export function parseSvg(text: string): SvgNode {
  const parser = new SaxesParser()
  const root: SvgNode = { name: '', attributes: [], children: [], text: '' }
  const open = [root]
  let room = MOST_ELEMENTS
  const addText = (more: string) => {
    open.at(-1)!.text += more
  }
  parser.on('error', cause => {
    throw cause
  })
  parser.on('doctype', () => {
    throw new HostileSvg('Declarations that were not understood')
  })
  parser.on('opentag', tag => {
    const attributes = Object.entries(tag.attributes).map(([name, value]): [string, string] => [
      localName(name),
      value,
    ])
    const node = { name: localName(tag.name), attributes, children: [], text: '' }
    open.at(-1)!.children.push(node)
    open.push(node)
    room--
    if (open.length > DEEPEST || room < 0) throw new HostileSvg('Too many elements')
  })
  parser.on('closetag', () => void open.pop())
  parser.on('text', addText)
  parser.on('cdata', addText)
  parser.write(text).close()
  const [svg] = root.children
  if (svg?.name !== 'svg') throw new Error('Not an SVG document')
  return svg
}
