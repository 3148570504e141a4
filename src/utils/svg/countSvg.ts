import { MOST_PIXELS } from '../photos'
import { costCounter, filterCost, looksFar, lookUp, styledFilter, wideLetterCost } from './costs'
import { innerZoom, LONGEST_SIDE, measureShape, type ShapeSize, sidesOf, toSize, zoomOf } from './geometry'
import { KEPT_APART, SHAPES, TEXTS } from './names'
import type { SvgNode } from './parseSvg'
import { type Budget, HostileSvg } from './readSvg'

/** How much may be drawn, in plain shapes. A browser draws as many in less than a second. */
const MOST_SHAPES = 18_000
/** References followed. */
const DEEPEST = 250
/** Beyond it, in widths of the whole drawing, curves take browsers seconds. */
const FARTHEST = 200
/** What a pattern costs each time, whatever is in it. */
const PATTERN = 30
/** On one line; a closer pattern can't be told from a plain line. */
const MOST_DASHES = 5000

/** What elements pass on to those in them, as far as it costs something. */
const PASSED_ON = [
  'fill',
  'stroke',
  'stroke-width',
  'stroke-dasharray',
  'marker',
  'marker-start',
  'marker-mid',
  'marker-end',
] as const
type Passed = Partial<Record<(typeof PASSED_ON)[number], string>>

/** Others may turn out to be no values at all: what was passed on to the element holds then. */
const SURE_VALUE = /^(none|url\(#\w+\))$/
const SURE_COLOUR = /^#([\da-f]{3}){1,2}$/i

const hasLine = ({ stroke = 'none' }: Passed) => stroke !== 'none'

interface Place {
  passed: Passed
  times: number
  /** How much larger things are drawn here than the root's units, at most. */
  zoom: number
  depth: number
  /** For `use` browsers copy also what isn't seen of an element. */
  isCopy: boolean
}

export interface Cost {
  shapes: number
  /** Of its photos. */
  pixels: number
}

function passOn(node: SvgNode, passed: Passed): Passed {
  let own = passed
  for (const name of PASSED_ON) {
    const value = lookUp(node, name)
    if (value === undefined || value === 'inherit') continue
    const isSure = SURE_VALUE.test(value) || (/^(fill|stroke)$/.test(name) && SURE_COLOUR.test(value))
    if (isSure || !passed[name]?.includes('#')) own = { ...own, [name]: value }
  }
  return own
}

/**
 * Follows the drawing as it will be drawn, each reference each time, and fails as soon as that is too much. Dashes
 * that are tiny beside their line become a plain line.
 */
export function countSvg(svg: SvgNode, byName: Map<string, SvgNode>, pictures: Cost[], budget: Budget): Cost {
  const total: Cost = { shapes: 0, pixels: 0 }
  const { least, whole } = sidesOf(svg)
  const costOf = costCounter()

  const spend = (shapes: number) => {
    total.shapes += shapes
    // Also for what isn't a number.
    if (!(shapes >= 0 && total.shapes <= MOST_SHAPES)) throw new HostileSvg('Grows beyond measure')
  }

  const sizes = new Map<SvgNode, ShapeSize>()
  const sizeOf = (node: SvgNode) => {
    const size = sizes.get(node) ?? measureShape(node, whole)
    sizes.set(node, size)
    return size
  }

  const given = new Map<SvgNode, Passed>()
  /** What is drawn by reference keeps what it was given at its own place. */
  const givenAt = (node: SvgNode | undefined): Passed => {
    if (!node) return {}
    const passed = given.get(node) ?? passOn(node, givenAt(node.parent))
    given.set(node, passed)
    return passed
  }

  const named = (value = '') => byName.get(/#(\w+)/.exec(value)?.[1] ?? '')

  const follow = (value: string | undefined, place: Place, times = 1) => {
    const node = value && named(value)
    if (node)
      draw(node, { ...place, passed: givenAt(node.parent), times: place.times * times, isCopy: false })
  }

  /** Some phones draw each tile of a pattern anew. */
  const tilesOf = (paint: string | undefined, node: SvgNode, times: number): number => {
    const first = named(paint)
    if (first?.name !== 'pattern') return 1
    const read = (name: string): string | undefined => {
      let pattern: SvgNode | undefined = first
      for (let i = 0; pattern && i < 9; i++) {
        const value = pattern.attributes.get(name)
        if (value !== undefined) return value
        pattern = named(pattern.attributes.get('href'))
      }
      return pattern && 'somewhere'
    }
    const isFixed = read('patternUnits') === 'userSpaceOnUse'
    const text = { width: whole, height: whole }
    const box = !isFixed ? { width: 1, height: 1 } : SHAPES.has(node.name) ? sizeOf(node) : text
    const zoom = Math.min(1, zoomOf(lookUp(first, 'transform')) * zoomOf(read('patternTransform')))
    const width = toSize(read('width'), isFixed ? whole : 1) * zoom
    const height = toSize(read('height'), isFixed ? whole : 1) * zoom
    // Without a size nothing is drawn.
    if (width * height === 0) return 0
    const beyond = Math.min(5, (width * height) / (box.width * box.height))
    spend(times * PATTERN * Math.max(1, beyond))
    return Math.max(beyond, (1 + box.width / width) * (1 + box.height / height))
  }

  const drawShape = (node: SvgNode, place: Place) => {
    const { passed, times, zoom } = place
    const { corners, crowd, length, reach } = sizeOf(node)
    if (!(reach * zoom <= FARTHEST * least)) throw new HostileSvg('Reaches too far')
    if (crowd > 4) spend(times * (crowd + (corners * crowd) / 10_000))
    const dashes = passed['stroke-dasharray'] ?? 'none'
    if (hasLine(passed)) spend(times / 2)
    if (hasLine(passed) && dashes !== 'none') {
      const stated = Number(node.attributes.get('pathLength'))
      const sizes = dashes.split(/[\s,]+/).map(part => toSize(part, whole))
      budget.spend(sizes.length)
      const sum = sizes.reduce((total, size) => total + size, 0)
      const count = ((stated > 0 ? stated : length) / sum) * sizes.length
      if (count <= MOST_DASHES && lookUp(node, 'vector-effect') === undefined) spend(times * count)
      else node.style.set('stroke-dasharray', 'none')
    }
    const markers = { ...place, zoom: zoom * Math.max(1, toSize(passed['stroke-width'] ?? '1', whole)) }
    follow(passed.marker, markers, corners)
    follow(passed['marker-start'], markers)
    follow(passed['marker-mid'], markers, corners)
    follow(passed['marker-end'], markers)
  }

  function draw(node: SvgNode, { passed: given, times, zoom: outer, depth, isCopy }: Place): void {
    budget.spend(10)
    if (depth > DEEPEST) throw new HostileSvg('Refers to itself')
    if (!isCopy && (times === 0 || lookUp(node, 'display') === 'none')) return
    for (let shown: SvgNode | undefined = node; shown && !shown.isDrawn; shown = shown.parent)
      shown.isDrawn = true
    const { name, attributes } = node
    const zoom = outer * innerZoom(node, least, whole)
    const place = { passed: passOn(node, given), times, zoom, depth: depth + 1, isCopy }
    const percent = (100 * zoom) / least
    const filter = lookUp(node, 'filter') ?? ''
    const styled = styledFilter(filter, percent)
    spend(times * (costOf(node) + styled.cost))
    if (name === 'filter') spend(times * filterCost(node, percent))
    if (SHAPES.has(name)) drawShape(node, place)
    if (TEXTS.has(name) && hasLine(place.passed)) {
      spend(times * wideLetterCost(node, percent * toSize(place.passed['stroke-width'] ?? '1', whole)))
      // How long its lines are, nobody can tell.
      if (place.passed['stroke-dasharray']) node.style.set('stroke-dasharray', 'none')
    }
    if (SHAPES.has(name) || TEXTS.has(name)) {
      for (const paint of [place.passed.fill, place.passed.stroke])
        follow(paint, place, tilesOf(paint, node, times))
    }
    for (const effect of ['mask', 'clip-path', 'filter']) {
      for (const [address] of lookUp(node, effect)?.matchAll(/#\w+/g) ?? []) follow(address, place)
    }
    // Whatever is in it is then drawn on a much larger sheet.
    const isFar =
      styled.looksFar ||
      [...filter.matchAll(/#\w+/g)].some(([address]) => {
        const effects = named(address)
        return effects && looksFar(effects, percent)
      })
    const content = isFar ? { ...place, times: times * 8 } : place
    const link = attributes.get('href')
    const picture = link?.startsWith('photo:') ? pictures[Number(link.slice(6))] : undefined
    if (picture) {
      // Blurs and curves in a drawing grow with it. Without a size of its own, it is as large as it likes.
      const sides = ['width', 'height'].map(side => toSize(attributes.get(side) ?? `${LONGEST_SIDE}`, whole))
      spend(times * picture.shapes * Math.max(1, (zoom * Math.max(...sides)) / whole))
      total.pixels += times * picture.pixels
      if (!(total.pixels <= MOST_PIXELS)) throw new HostileSvg('Photos too large')
    } else if (name === 'use') {
      const target = named(link)
      if (target) draw(target, { ...content, isCopy: true })
    } else follow(link, place)
    for (const child of node.children) {
      if (typeof child !== 'string' && (isCopy || !KEPT_APART.has(child.name))) draw(child, content)
    }
  }
  draw(svg, { passed: {}, times: 1, zoom: 1, depth: 0, isCopy: false })
  return total
}
