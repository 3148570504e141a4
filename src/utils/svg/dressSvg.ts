import { LONGEST_SIDE, numbersIn, toSize } from './geometry'
import { ATTRIBUTES, FUNCTIONS, PROPERTIES, SHAPES, SIZES } from './names'
import type { SvgNode, SvgTree } from './parseSvg'
import type { Budget } from './readSvg'
import { styleFinder } from './styles'
import { createVariables, LONGEST_VALUE } from './variables'

/** What an address of data within the document becomes; nothing for one that may not be drawn. */
export type ReadPicture = (address: string) => Promise<string | undefined>

const URL_VALUE = /url\((?:\s*"([^"]*)"\s*|\s*'([^']*)'\s*|([^"'()]*))\)/gi
const NUMBER = '[-+]?(\\d+(\\.\\d*)?|\\.\\d+)(e[-+]?\\d+)?'
const VIEW_BOX = new RegExp(`^\\s*(${NUMBER}(\\s+(,\\s*)?|,\\s*)){3}${NUMBER}\\s*$`, 'i')
const DASHES = /^(none|inherit|[\d.]+(px|%)?((\s*,\s*|\s+)[\d.]+(px|%)?)*)$/
/** An open quote or bracket would swallow the properties behind it. */
const CLOSED = /^([^"'()[\]]|"[^"]*"|'[^']*'|\(([^"'()[\]]|\([^"'()[\]]*\))*\))*$/
const LINE_WIDTH = /^(inherit|(\d*\.)?\d+(e-?\d+)?(px|%|pt|pc|mm|cm|in)?)$/i
const FORMS: Record<string, RegExp> = { 'stroke-dasharray': DASHES, 'stroke-width': LINE_WIDTH }
/** Without a unit, lengths in styles mean nothing. */
const STYLED_SIZE = /^\s*[-+.\d]{1,20}(%|px|pt|pc|mm|cm|in)\s*$/i
const LONG_ATTRIBUTE = /^(d|points|d?[xy]|rotate|values|tableValues|kernelMatrix)$/

const hasSizes = (name: string) => SHAPES.has(name) || name === 'image'

/** Readers leave out what they can't read. So must whoever counts what they draw. */
const isMisread = ({ parent, name: element }: SvgNode, name: string, value: string): boolean =>
  (value.length > LONGEST_VALUE && !LONG_ATTRIBUTE.test(name)) ||
  (hasSizes(element) && SIZES.has(name) && Number.isNaN(toSize(value, 1))) ||
  (name === 'viewBox' && !VIEW_BOX.test(value)) ||
  (!parent && (name === 'width' || name === 'height') && !(toSize(value, 1) <= LONGEST_SIDE))

/** Where a reference leads that finds nothing here: browsers don't draw what is painted with it. */
const NOTHING = '#none'

function decoded(id: string): string {
  try {
    return decodeURIComponent(id)
  } catch {
    return id
  }
}

/** Much art on the chain is a photo behind an empty drawing. Phones draw it only as an element. */
function addBackground(svg: SvgNode, photo: string | undefined): void {
  if (!photo) return
  const [x = 0, y = 0] = numbersIn(svg.attributes.get('viewBox'))
  const place = { x: `${x}`, y: `${y}`, width: '100%', height: '100%', href: photo }
  const attributes = new Map(Object.entries(place))
  const image = { name: 'image', classes: new Set<string>(), attributes, style: new Map(), children: [] }
  svg.children.unshift({ ...image, parent: svg })
}

/** Leaves each element only what may be drawn. References get plain new names that every reader understands alike. */
export async function dressSvg(
  { nodes, css, byId }: SvgTree,
  readPicture: ReadPicture,
  budget: Budget,
): Promise<Map<string, SvgNode>> {
  const byName = new Map<string, SvgNode>()
  const names = new Map<SvgNode, string>()
  const refer = (address: string): string => {
    const id = address.trim().slice(1)
    const node = address.trim().startsWith('#') ? (byId.get(id) ?? byId.get(decoded(id))) : undefined
    if (!node) return NOTHING
    const name = names.get(node) ?? `n${names.size}`
    names.set(node, name)
    byName.set(name, node)
    return `#${name}`
  }

  const cleanValue = (written: string): string | undefined => {
    if (written.length > LONGEST_VALUE) return undefined
    const value = written
      .replace(URL_VALUE, (_, ...[double, single, bare]) => `url(${refer(double ?? single ?? bare ?? '')})`)
      .trim()
    // Letters written as their numbers, and whatever else could be read in two ways.
    if (!value || /[\\<>{};@]|\/\*|url\((?!#\w+\))/i.test(value) || !CLOSED.test(value)) return undefined
    for (const [, name = ''] of value.matchAll(/(?<![\w-])([\w-]+)\(/g)) {
      if (!FUNCTIONS.has(name.toLowerCase())) return undefined
    }
    return value
  }

  const cleaned = new Map<string, string | undefined>()
  const cleanProperty = (name: string, written: string): string | undefined => {
    if (!cleaned.has(written)) cleaned.set(written, cleanValue(written))
    const value = cleaned.get(written)
    // The second colour is for a reference that leads nowhere.
    if (/^(fill|stroke|marker)/.test(name) && value?.startsWith('url(')) {
      const [reference = '', ...instead] = value.split(/\s+/)
      return reference === `url(${NOTHING})` && instead.length > 0 ? instead.join(' ') : reference
    }
    return value && FORMS[name]?.test(value) === false ? undefined : value
  }

  const findStyle = styleFinder(css, budget)
  const variables = createVariables(budget)
  for (const node of nodes) {
    await budget.breathe()
    const found = findStyle(node)
    variables.declare(node, found)
    let background = ''
    for (const { property, value: written } of found) {
      const name = property.toLowerCase()
      const value = variables.resolve(node, written.value)
      const photo = !node.parent && name.startsWith('background') && /photo:\d+/.exec(value)
      if (photo) background = photo[0]
      if (hasSizes(node.name) && SIZES.has(name) && STYLED_SIZE.test(value))
        node.attributes.set(name, value.trim())
      const clean = PROPERTIES.has(name) ? cleanProperty(name, value) : undefined
      if (clean !== undefined) node.style.set(name, clean)
    }
    if (background) addBackground(node, await readPicture(background))
    const written = node.attributes
    node.attributes = new Map()
    for (const [name, value] of written) {
      // It would hold again for readers that don't understand the style.
      if (node.style.has(name) || isMisread(node, name, value)) continue
      const isProperty = PROPERTIES.has(name)
      if (!isProperty && !ATTRIBUTES.has(name)) continue
      const clean = isProperty
        ? cleanProperty(name, variables.resolve(node, value))
        : value.includes('(')
          ? cleanValue(value)
          : value
      if (clean !== undefined) node.attributes.set(name, clean)
    }
    const link = written.get('href')
    if (link !== undefined && !/^(g|tspan)$/.test(node.name)) {
      const address = /^(image|feImage)$/.test(node.name) ? await readPicture(link.trim()) : refer(link)
      if (address && address !== NOTHING) node.attributes.set('href', address)
    }
  }
  for (const [name, node] of byName) node.attributes.set('id', name)
  return byName
}
