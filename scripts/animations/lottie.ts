/** A small vocabulary for writing animation documents: values, shapes and layers of the format. */
export type Vector = readonly number[]
type Value = number | Vector
/** [frame, value], eased from each key to the next. */
export type Keys<T extends Value> = readonly (readonly [frame: number, value: T])[]
export type Animated<T extends Value> = T | Keys<T>
export type Json = Record<string, unknown>

/**
 * Tells keys from a plain vector by the first element: [[0, 60], [14, 100]] holds pairs and counts
 * as keys, [30, 40] holds numbers and does not. An empty list has no first element and passes as a
 * still value.
 */
const isKeys = <T extends Value>(value: Animated<T>): value is Keys<T> =>
  Array.isArray(value) && Array.isArray(value[0])

/**
 * Bezier handles for the stretch between two keys: `o` leaves the earlier key, `i` arrives at the
 * later one. Both are level, so the motion starts and stops softly.
 */
const EASE = { i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } }
const LINEAR = { i: { x: [1], y: [1] }, o: { x: [0], y: [0] } }

function property<T extends Value>(value: Animated<T>, linear = false): Json {
  if (!isKeys(value)) return { a: 0, k: value }
  // The last key gets no easing, since no stretch follows it. Key values are wrapped in a list and
  // flattened: 60 becomes [60], while [10, 12] stays as it is.
  const last = value.length - 1
  return {
    a: 1,
    k: value.map(([t, v], i) => ({ t, s: [v].flat(), ...(i < last ? (linear ? LINEAR : EASE) : {}) })),
  }
}

export interface Transform {
  position?: Animated<Vector>
  anchor?: Vector
  /** In per cent. */
  scale?: Animated<Vector>
  /** In degrees. */
  rotation?: Animated<number>
  /** In per cent. */
  opacity?: Animated<number>
  /**
   * Applies to the position, scale, rotation and opacity keys alike; the anchor takes no keys.
   */
  linear?: boolean
}

/**
 * Missing entries fall back to a transform that changes nothing: no offset, no turn, full scale
 * and opacity.
 */
function transform({ position = [0, 0], anchor = [0, 0], scale = [100, 100], ...rest }: Transform): Json {
  return {
    p: property(position, rest.linear),
    a: property(anchor),
    s: property(scale, rest.linear),
    r: property(rest.rotation ?? 0, rest.linear),
    o: property(rest.opacity ?? 100, rest.linear),
  }
}

/**
 * Expects # and six digits, since it cuts pairs at 1, 3 and 5: #FF8000 gives [1, 0.502, 0, 1], the
 * last being alpha. A short form such as #FFF would yield NaN.
 */
const colour = (hex: string): number[] => {
  const channels = [1, 3, 5].map(at => Number.parseInt(hex.slice(at, at + 2), 16) / 255)
  return [...channels.map(c => Math.round(c * 1000) / 1000), 1]
}

export const fill = (hex: string, opacity: Animated<number> = 100): Json => ({
  ty: 'fl',
  c: property(colour(hex)),
  o: property(opacity),
  r: 1,
})

export const stroke = (hex: string, width: number, opacity: Animated<number> = 100): Json => ({
  ty: 'st',
  c: property(colour(hex)),
  w: property(width),
  o: property(opacity),
  lc: 2,
  lj: 2,
})

/**
 * The format stores a diameter for each axis, so a radius of 4 becomes [8, 8]. Keys are doubled
 * one by one and keep their frames.
 */
export const circle = (x: number, y: number, radius: Animated<number>): Json => ({
  ty: 'el',
  d: 1,
  p: property([x, y]),
  s: property(
    isKeys(radius) ? radius.map(([t, r]) => [t, [r * 2, r * 2]] as const) : [radius * 2, radius * 2],
  ),
})

/** Given by its centre. */
export const rectangle = (x: number, y: number, width: number, height: number, radius = 0): Json => ({
  ty: 'rc',
  d: 1,
  p: property([x, y]),
  s: property([width, height]),
  r: property(radius),
})

/** A line through points; `round` bends its corners. */
export function line(points: readonly Vector[], closed = false): Json {
  const still = points.map(() => [0, 0])
  return { ty: 'sh', ks: { a: 0, k: { v: points, i: still, o: still, c: closed } } }
}

export interface Vertex {
  point: Vector
  /** Handles relative to the point. */
  before?: Vector
  after?: Vector
}

export const curve = (vertices: readonly Vertex[], closed = false): Json => ({
  ty: 'sh',
  ks: {
    a: 0,
    k: {
      v: vertices.map(v => v.point),
      i: vertices.map(v => v.before ?? [0, 0]),
      o: vertices.map(v => v.after ?? [0, 0]),
      c: closed,
    },
  },
})

/** Shows the part of the strokes between two percentages of their length. */
export const trim = (start: Animated<number>, end: Animated<number>): Json => ({
  ty: 'tm',
  s: property(start),
  e: property(end),
  o: property(0),
  m: 1,
})

/**
 * Order matters in `shapes`: a fill, stroke or trim acts on the paths listed before it. The
 * group's own transform closes the list.
 */
export const group = (shapes: readonly Json[], placed: Transform = {}): Json => ({
  ty: 'gr',
  it: [...shapes, { ty: 'tr', ...transform(placed) }],
})

export interface LayerOptions extends Transform {
  from?: number
  to?: number
}

export type Layer = (index: number, frames: number) => Json

/**
 * Returns a builder rather than a finished layer, because the index and the document's length are
 * known only when `animation` calls it. Without `to`, the layer lasts until the document ends.
 */
const layer =
  (content: Json, { from = 0, to, ...placed }: LayerOptions): Layer =>
  (index, frames) => ({
    ddd: 0,
    ind: index,
    sr: 1,
    ks: transform(placed),
    ao: 0,
    ip: from,
    op: to ?? frames,
    st: 0,
    bm: 0,
    ...content,
  })

/** The first shape lies on top. */
export const shapes = (name: string, content: readonly Json[], options: LayerOptions = {}): Layer =>
  layer({ ty: 4, nm: name, shapes: content }, options)

export const image = (id: string, options: LayerOptions = {}): Layer =>
  layer({ ty: 2, nm: id, refId: id }, options)

export interface DocumentOptions {
  name: string
  width: number
  height: number
  frames: number
  version?: string
  generator?: string
  assets?: readonly Json[]
  /** The first layer lies on top. */
  layers: readonly Layer[]
}

/**
 * Numbers the layers from 1 in list order and hands each the document's length. The rate is fixed
 * at 60 frames a second, so 120 frames last two seconds.
 */
export function animation({
  name,
  width,
  height,
  frames,
  layers,
  assets = [],
  ...head
}: DocumentOptions): Json {
  return {
    v: head.version ?? '5.7.0',
    meta: { g: head.generator ?? 'Nembra', a: '', k: '', d: '', tc: '' },
    fr: 60,
    ip: 0,
    op: frames,
    w: width,
    h: height,
    nm: name,
    ddd: 0,
    assets,
    layers: layers.map((build, i) => build(i + 1, frames)),
    markers: [],
  }
}
