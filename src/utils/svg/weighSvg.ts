import type { SvgNode } from './parseSvg'
import { HostileSvg } from './readSvg'
import { ANYTHING, type Declaration, readDeclarations, styleFinder, unescaped } from './styles'

/** In plain shapes. A browser needs two seconds for as many. */
const MOST_SHAPES = 20_000
/** What moves is drawn again and again. */
const MOVING = 4

const BLUR = 400

/** What effects cost, measured against a plain shape. Most others that filters are made of take 100. */
const EFFECTS: Record<string, number> = {
  filter: 1,
  femergenode: 1,
  fegaussianblur: BLUR,
  fedropshadow: BLUR,
  feturbulence: 400,
  fediffuselighting: 800,
  fespecularlighting: 800,
  mask: 25,
  clippath: 5,
  lineargradient: 2,
  radialgradient: 2,
  stop: 0,
  text: 10,
}

/** Drawn only where something refers to them. */
const KEPT_APART =
  /^(defs|symbol|pattern|mask|marker|clippath|filter|(linear|radial)gradient|style|metadata|title|desc|script)$/
const ANIMATION = /^(animate\w*|set)$/
/** What they hold names no other element, or doesn't draw it. */
const PLAIN =
  /^(d|points|id|class|transform|x|y|width|height|cx|cy|r|rx|ry|viewbox|version|space|xmlns|data-.*|aria-.*)$/

interface Weight {
  cost: number
  /** Elements, references followed. */
  shapes: number
  /** Of their outlines: each corner can carry a marker. */
  letters: number
}

/** An id up to its first unusual letter. References are cut there too, so that none is missed. */
const keyOf = (id: string) => /^[\w:.\-\u0080-\uffff]*/.exec(id)![0]

function idsIn(text: string): string[] {
  if (!text.includes('#')) return []
  const readable = text.replace(/(?:%[\da-f]{2})+/gi, decodeURIComponent)
  return readable.split('#').slice(1).map(keyOf)
}

const numbers = (text: string) => (text.match(/-?(?:\d+\.?\d*|\.\d+)(?:e[+-]?\d+)?/gi) ?? []).map(Number)

function addTo<K, V>(lists: Map<K, V[]>, key: K, value: V): void {
  const list = lists.get(key)
  if (list) list.push(value)
  else lists.set(key, [value])
}

const attributeOf = ({ attributes }: SvgNode, name: string) =>
  attributes.find(([known]) => known === name)?.[1]

export type ReadEmbedded = (address: string) => number

/** Columns within columns double the work at each level, and each rule is compared with each element. */
function refuseSlowLayout(css: string, written: string, elements: number): void {
  if (/(?<!-)columns\b|column-(count|width)/i.test(unescaped(css + written))) throw new HostileSvg('Columns')
  const rules = css.split('{').length
  const farLooks = unescaped(css).match(/~|:(has|not|is|where|nth)/gi)?.length ?? 0
  if (rules * elements > 5_000_000 || farLooks * elements > 50_000) throw new HostileSvg('Slow style')
}

/**
 * How much there is to draw, in plain shapes, once everything is drawn that elements refer to. Fails where that
 * grows beyond measure. In doubt an element counts for more.
 */
export function weighSvg(svg: SvgNode, readEmbedded: ReadEmbedded): number {
  const byKey = new Map<string, SvgNode[]>()
  const moved = new Map<SvgNode, Declaration[]>()
  let css = ''
  let isMoving = false
  /** The longest side of anything. */
  let extent = 100

  let elements = 0
  let written = ''

  const visit = (node: SvgNode) => {
    elements++
    const id = attributeOf(node, 'id')
    if (id !== undefined) addTo(byKey, keyOf(id), node)
    if (node.name === 'style') css += `${node.text}\n`
    for (const [name, value] of node.attributes) {
      if (name === 'style') written += `${value}\n`
      if (/^(viewbox|width|height|r|rx|pathlength)$/.test(name)) extent = Math.max(extent, ...numbers(value))
      // Digits after a point don't count.
      if (/^(d|points)$/.test(name) && /(?:^|[^.\d])\d{6}|\de\d/.test(value))
        extent = Math.max(extent, 1_000_000)
    }
    node.children.forEach(visit)
  }
  visit(svg)
  refuseSlowLayout(css, written, elements)
  const stylesOf = styleFinder(css)
  if (/animation|transition/i.test(css)) isMoving = true

  const findMoves = (node: SvgNode) => {
    for (const child of node.children) {
      findMoves(child)
      if (!ANIMATION.test(child.name)) continue
      isMoving = true
      if (attributeOf(child, 'attributename') === 'class') throw new HostileSvg('Changes its classes')
      const property = (attributeOf(child, 'attributename') ?? ANYTHING).replace(/^.*:/, '').toLowerCase()
      const targets = idsIn(attributeOf(child, 'href') ?? '').flatMap(key => byKey.get(key) ?? [])
      for (const name of ['values', 'from', 'to', 'by']) {
        const value = attributeOf(child, name)
        if (value && (/[#(\\]/.test(value) || property.includes('dash')))
          for (const target of [node, ...targets]) addTo(moved, target, [property, value])
      }
    }
  }
  findMoves(svg)

  const known = new Map<SvgNode, Weight>()
  const open = new Set<SvgNode>()

  /** Several can have the same id: the heaviest counts. */
  const referred = new Map<string, Weight>()
  const follow = (keys: string[]): Weight => {
    const total = { cost: 0, shapes: 0, letters: 0 }
    for (const key of keys) {
      const most = referred.get(key) ?? { cost: 0, shapes: 0, letters: 0 }
      if (!referred.has(key)) {
        for (const weight of (byKey.get(key) ?? []).map(weigh)) {
          most.cost = Math.max(most.cost, weight.cost)
          most.shapes = Math.max(most.shapes, weight.shapes)
          most.letters = Math.max(most.letters, weight.letters)
        }
        referred.set(key, most)
      }
      total.cost += most.cost
      total.shapes += most.shapes
      total.letters += most.letters
    }
    return total
  }

  /** The same rule holds for thousands of elements. */
  const rules = new Map<Declaration, { own: number; paint: number }>()
  const readRule = (declaration: Declaration) => {
    const known = rules.get(declaration)
    if (known) return known
    const [property, value] = declaration
    if (/data:(?!image\/(png|jpe?g|gif|webp)|(application|font)\/)/i.test(value)) {
      throw new HostileSvg('A style within a style')
    }
    let own = 0.05 + (value.match(/blur\(|shadow/gi)?.length ?? 0) * BLUR
    if (property.includes('shadow')) own += value.split(',').length * BLUR
    if (/^opacity$|blend/.test(property)) own += 5
    if (property.includes('dasharray')) {
      const length = numbers(value).reduce((sum, part) => sum + Math.abs(part), 0)
      if (length > 0) own += (extent / length) * 0.05
    } else if (/dasharray/i.test(value)) own += BLUR
    const rule = { own, paint: /url\(/i.test(value) ? follow(idsIn(value)).cost : 0 }
    rules.set(declaration, rule)
    return rule
  }

  const styleCost = (declaration: Declaration, inside: Weight): number => {
    const { own, paint } = readRule(declaration)
    const [property] = declaration
    // These pass on to everything inside.
    if (/^(fill|stroke|marker-(start|end))$/.test(property)) return own + paint * inside.shapes
    if (/^(marker|--)/.test(property)) return own + paint * (inside.shapes + inside.letters / 2)
    return own + paint
  }

  const ownCost = (node: SvgNode): number => {
    const { name } = node
    if (name === 'femorphology')
      return (
        100 + 20 * Math.max(0, ...numbers(attributeOf(node, 'radius') ?? '')) + node.children.length * 5000
      )
    if (name === 'feconvolvematrix')
      return 100 + 5 * Math.max(3, ...numbers(attributeOf(node, 'order') ?? '')) ** 2
    return EFFECTS[name] ?? (/^fe(?!func|pointlight|spotlight|distantlight)/.test(name) ? 100 : 1)
  }

  /** How often a pattern is drawn to fill a place: some phones draw each time anew. */
  const tiles = (node: SvgNode): number => {
    const [width = 1, height = 1] = ['width', 'height'].map(side => {
      const text = attributeOf(node, side) ?? '1'
      const [size = 1] = numbers(text)
      if (text.includes('%')) return size / 100
      return attributeOf(node, 'patternunits') === 'userSpaceOnUse' ? size / extent : size
    })
    const scale = numbers(
      /(?:scale|matrix)\(([^)]*)/i.exec(attributeOf(node, 'patterntransform') ?? '')?.[1] ?? '1',
    )
    const area =
      Math.abs(width * height) *
      Math.min(1, Math.abs((scale[0] ?? 1) * (scale[3] ?? scale[1] ?? scale[0] ?? 1)) || 1)
    // Without a size nothing is drawn.
    return area === 0 ? 1 : 1 + 0.1 / area
  }

  function weigh(node: SvgNode): Weight {
    const found = known.get(node)
    if (found) return found
    if (open.has(node)) throw new HostileSvg('Refers to itself')
    open.add(node)
    const weight = { cost: ownCost(node), shapes: 1, letters: 0 }
    const add = ({ cost, shapes, letters }: Weight) => {
      weight.cost += cost
      weight.shapes += shapes
      weight.letters += letters
    }
    const declarations = [...(moved.get(node) ?? []), ...stylesOf(node)]
    let written = node.text.length
    for (const [name, value] of node.attributes) {
      if (!value.startsWith('data:')) written += value.length
      if (name === 'd' || name === 'points') weight.letters += value.length
      if (PLAIN.test(name) || ANIMATION.test(node.name) || node.name === 'a' || node.name === 'mpath')
        continue
      if (name === 'href' || name === 'src' || name === 'srcset') {
        if (/^\s*data:/i.test(value)) weight.cost += readEmbedded(value.trim())
        else add(follow(idsIn(value)))
      } else if (name === 'style') declarations.push(...readDeclarations(value))
      else declarations.push([name, value.includes('\\') ? readDeclarations(`x:${value}`)[0]![1] : value])
    }
    weight.cost += written / 100
    for (const child of node.children) if (!KEPT_APART.test(child.name)) add(weigh(child))
    for (const declaration of declarations) {
      if (declaration[0] === 'href') add(follow(idsIn(declaration[1])))
      else weight.cost += styleCost(declaration, weight)
    }
    if (node.name === 'pattern') weight.cost *= tiles(node)
    if (weight.cost > MOST_SHAPES) throw new HostileSvg('Grows beyond measure')
    open.delete(node)
    known.set(node, weight)
    return weight
  }

  const { cost } = weigh(svg)
  if (isMoving && cost * MOVING > MOST_SHAPES) throw new HostileSvg('Moves too much')
  return cost
}
