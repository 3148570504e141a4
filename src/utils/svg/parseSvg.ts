import { SaxesParser } from 'saxes'
import { ELEMENTS, TEXTS } from './names'
import { type Budget, HostileSvg } from './readSvg'

export interface SvgNode {
  name: string
  id?: string
  classes: Set<string>
  /** As the stranger wrote them at first, later only those that may be drawn. */
  attributes: Map<string, string>
  style: Map<string, string>
  children: (SvgNode | string)[]
  parent?: SvgNode
  /** It, or something in it, is drawn somewhere. Nothing else is written: browsers also make copies of the rest. */
  isDrawn?: boolean
}

export interface SvgTree {
  svg: SvgNode
  /** All elements, in their order. */
  nodes: SvgNode[]
  css: string
  /** The first element of each id, as browsers find it. */
  byId: Map<string, SvgNode>
}

/** Whatever draws the document goes down as deep, and some of it can't. */
const DEEPEST = 250
const MOST_ELEMENTS = 25_000
/** Letters that are read at once. */
const SLICE = 20_000

const localName = (name: string) => name.slice(name.indexOf(':') + 1)

/** Links have the prefix that the document gives them; all other names with a prefix belong to drawing programs. */
function readAttributes(written: Record<string, string>): Map<string, string> {
  const attributes = new Map<string, string>()
  for (const [name, value] of Object.entries(written)) {
    if (name === 'href' || !name.endsWith(':href')) attributes.set(name, value)
    else if (!attributes.has('href')) attributes.set('href', value)
  }
  return attributes
}

/** Links are groups here, and so is a choice between languages or readers, with the first that fits. */
function nameFor(name: string, parent: SvgNode | undefined): string {
  if (name === 'a' && parent && TEXTS.has(parent.name)) return 'tspan'
  return name === 'a' || name === 'switch' ? 'g' : name
}

const isForOthers = (attributes: Map<string, string>) =>
  Boolean(attributes.get('requiredExtensions')) ||
  !/^\s*$|\ben\b/i.test(attributes.get('systemLanguage') ?? '')

/** Reads the elements that can be drawn. Fails for anything but a well-formed document, as browsers do. */
export async function parseSvg(text: string, budget: Budget): Promise<SvgTree> {
  const parser = new SaxesParser()
  const byId: SvgTree['byId'] = new Map()
  const choices = new Set<SvgNode>()
  const nodes: SvgNode[] = []
  let css = ''
  let prefix = ''
  let node: SvgNode | undefined
  let room = MOST_ELEMENTS
  let depth = 0
  /** How deep the element lies that is left out with all that is in it. */
  let skipped = 0
  let isStyle = false

  parser.on('error', cause => {
    throw cause
  })
  parser.on('doctype', () => {
    throw new HostileSvg('Declarations that were not understood')
  })
  parser.on('opentag', tag => {
    if (++depth > DEEPEST || --room < 0) throw new HostileSvg('Too many elements')
    if (skipped) return
    const local = localName(tag.name)
    if (depth === 1) prefix = tag.name.slice(0, -local.length)
    const isOwn = tag.name === prefix + local
    isStyle = isOwn && local === 'style'
    const name = nameFor(local, node)
    const attributes = readAttributes(tag.attributes)
    const isChosen = node && choices.has(node) && node.children.length > 0
    if (!isOwn || !ELEMENTS.has(name) || isForOthers(attributes) || isChosen) {
      skipped = depth
      return
    }
    const classes = new Set(attributes.get('class')?.trim().split(/\s+/))
    const id = attributes.get('id')
    const child: SvgNode = { name, id, classes, attributes, style: new Map(), children: [], parent: node }
    nodes.push(child)
    if (local === 'switch') choices.add(child)
    if (id !== undefined && !byId.has(id)) byId.set(id, child)
    node?.children.push(child)
    node = child
  })
  parser.on('closetag', () => {
    if (!skipped) node = node?.parent
    else if (skipped === depth) {
      skipped = 0
      isStyle = false
    }
    depth--
  })
  const addText = (more: string) => {
    if (isStyle) css += more
    else if (!skipped && node && TEXTS.has(node.name)) node.children.push(more)
  }
  parser.on('text', addText)
  parser.on('cdata', addText)
  for (let at = 0; at < text.length; at += SLICE) {
    parser.write(text.slice(at, at + SLICE))
    await budget.breathe()
  }
  parser.close()
  const [svg] = nodes
  if (svg?.name !== 'svg') throw new Error('Not an SVG document')
  return { svg, nodes, css, byId }
}
