import type { SvgNode } from './parseSvg'
import { type Point, readPath } from './readPath'

export interface ShapeSize {
  corners: number
  /** Of its line, at most. */
  length: number
  width: number
  height: number
  /** How many of its edges lie side by side where most do: filling it compares them with each other. */
  crowd: number
  /** Its largest coordinate. */
  reach: number
}

/** Of a whole drawing. Some phones make a picture of points of this size, however small it is shown. */
export const LONGEST_SIDE = 5000

const UNITS: Record<string, number> = {
  '': 1,
  px: 1,
  pt: 4 / 3,
  pc: 16,
  mm: 96 / 25.4,
  cm: 96 / 2.54,
  in: 96,
}

/** In a drawing's own units; sizes that depend on something else can't be told. */
export function toSize(text: string | undefined, whole: number): number {
  const [, number, unit = ''] = /^\s*([-+]?[\d.]+(?:e[-+]?\d+)?)(%|[a-z]*)\s*$/i.exec(text ?? '0') ?? []
  return Number(number) * (unit === '%' ? whole / 100 : (UNITS[unit.toLowerCase()] ?? Number.NaN))
}

export const numbersIn = (text = ''): number[] =>
  (text.match(/[-+]?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?/gi) ?? []).map(Number)

/** How many numbers each transformation takes. */
const TRANSFORMATIONS: Record<string, number[]> = {
  matrix: [6],
  translate: [1, 2],
  scale: [1, 2],
  rotate: [1, 3],
  skewX: [1],
  skewY: [1],
}

/**
 * How much larger a transformation makes things, at most. Never less than one where it isn't written by the book: some
 * readers leave it out then.
 */
export function zoomOf(transform = ''): number {
  let zoom = 1
  const rest = transform.replace(/\b(\w+)\(([^()]*)\)/g, (whole, name: string, list: string) => {
    const numbers = numbersIn(list)
    const [a = 1, b = 0, c = 0, d = 0] = numbers.map(Math.abs)
    if (name === 'matrix') zoom *= Math.max(a + c, b + d)
    else if (name.startsWith('scale')) zoom *= Math.max(a, b)
    else if (name.startsWith('skew')) zoom *= 1 + Math.abs(Math.tan((a * Math.PI) / 180))
    const isSure =
      TRANSFORMATIONS[name]?.includes(numbers.length) && !/[^-+\d.e,\s]|,\s*,|^\s*,|,\s*$/.test(list)
    return isSure ? '' : whole
  })
  return /[^\s,]/.test(rest) ? Math.max(1, zoom) : zoom
}

/** The lesser and the greater side of what a root or an inner drawing shows. */
export function sidesOf({ attributes }: SvgNode): { least: number; whole: number } {
  const side = (name: string, usual: number) => toSize(attributes.get(name) ?? '100%', usual)
  const [, , width = side('width', 300), height = side('height', 150)] = numbersIn(attributes.get('viewBox'))
  return { least: Math.min(width, height), whole: Math.max(width, height) }
}

const SIZES = ['width', 'height', 'markerWidth', 'markerHeight']

/** How much larger an element draws what is in it, at most. */
export function innerZoom(node: SvgNode, least: number, whole: number): number {
  const { attributes, name, style } = node
  let zoom =
    zoomOf(style.get('transform') ?? attributes.get('transform')) * zoomOf(attributes.get('patternTransform'))
  const size = Math.max(whole, ...SIZES.map(key => toSize(attributes.get(key), whole)))
  if (name === 'use') zoom *= size / whole
  if (node.parent && attributes.has('viewBox')) zoom *= Math.max(1, size / sidesOf(node).least)
  // One unit is as large as what it is drawn on.
  const isRelative = ['patternContentUnits', 'maskContentUnits', 'clipPathUnits', 'primitiveUnits'].some(
    key => attributes.get(key) === 'objectBoundingBox',
  )
  return isRelative ? zoom * 20 * least : zoom
}

function crowdAlong(points: Point[], axis: 0 | 1): number {
  const starts = new Float64Array(points.length)
  const ends = new Float64Array(points.length)
  for (let i = 1; i < points.length; i++) {
    const [from, to] = [points[i - 1]![axis], points[i]![axis]]
    starts[i] = Math.min(from, to)
    ends[i] = Math.max(from, to)
  }
  starts.sort()
  ends.sort()
  let most = 0
  let ended = 0
  for (let begun = 0; begun < starts.length; begun++) {
    while (ends[ended]! < starts[begun]!) ended++
    most = Math.max(most, begun - ended)
  }
  return most
}

function cornersOf({ name, attributes }: SvgNode, whole: number): Point[] {
  const size = (key: string) => toSize(attributes.get(key), whole)
  if (name === 'path') return readPath(attributes.get('d') ?? '')
  if (name.startsWith('poly')) return readPath(`M${attributes.get('points') ?? ''}z`)
  if (name === 'line') {
    return [
      [size('x1'), size('y1')],
      [size('x2'), size('y2')],
    ]
  }
  const width = size('width') || 2 * (size('rx') || size('r') || size('ry'))
  const height = size('height') || 2 * (size('ry') || size('r') || size('rx'))
  const x = size('x') || size('cx')
  const y = size('y') || size('cy')
  return [
    [x, y],
    [x + width, y],
    [x + width, y + height],
    [x, y + height],
    [x, y],
  ]
}

export function measureShape(node: SvgNode, whole: number): ShapeSize {
  const points = cornersOf(node, whole)
  if (points.length === 0) points.push([0, 0])
  let length = 0
  let [left, right, top, bottom] = [Infinity, -Infinity, Infinity, -Infinity]
  for (const [i, [x, y]] of points.entries()) {
    const [fromX, fromY] = points[i - 1] ?? [x, y]
    length += Math.hypot(x - fromX, y - fromY)
    left = Math.min(left, x)
    right = Math.max(right, x)
    top = Math.min(top, y)
    bottom = Math.max(bottom, y)
  }
  return {
    corners: points.length,
    length,
    width: right - left,
    height: bottom - top,
    crowd: Math.max(crowdAlong(points, 0), crowdAlong(points, 1)),
    reach: Math.max(Math.abs(left), Math.abs(right), Math.abs(top), Math.abs(bottom)),
  }
}
