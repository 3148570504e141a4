import { numbersIn } from './geometry'
import { TEXTS } from './names'
import type { SvgNode } from './parseSvg'

/** What elements cost, measured in Chromium against a plain shape. Whatever isn't named counts as one. */
const ELEMENTS: Record<string, number> = {
  text: 5,
  tspan: 2,
  linearGradient: 5,
  radialGradient: 5,
  stop: 0.2,
  clipPath: 5,
  mask: 15,
}

const EFFECT = 35
const EFFECTS: Record<string, number> = {
  feComposite: 70,
  feBlend: 50,
  feDisplacementMap: 100,
  feTurbulence: 240,
  feDiffuseLighting: 200,
  feSpecularLighting: 200,
  feMorphology: 1500,
}

/** Of a group that is drawn apart first, and then put on the rest. */
const LAYER = 8
const LEAF_LAYER = 3

const OUTLINE_LETTER = 0.01
const CLIP_LETTER = 0.04
const LETTER = 0.2
/** Their fonts have to be looked for. */
const FOREIGN_LETTER = 4
const NEW_FONT = 30

export const lookUp = (node: SvgNode, name: string) => node.style.get(name) ?? node.attributes.get(name)

/** Of one that reaches as far, in percent of the whole drawing. */
const blurCost = (reach: number) => 80 + Math.min(1500, 12 * reach)

/** How often an effect looks at each point. */
function effectCost({ name, attributes }: SvgNode, percent: number): number {
  if (name === 'feGaussianBlur' || name === 'feDropShadow') {
    return blurCost(percent * Math.max(...numbersIn(attributes.get('stdDeviation') ?? '2')))
  }
  if (name === 'feConvolveMatrix') return 70 * numbersIn(attributes.get('kernelMatrix')).length
  return EFFECTS[name] ?? EFFECT
}

/** What one unit of a filter's lengths is, in percent of the whole drawing. */
const unitOf = (attributes: SvgNode['attributes'], percent: number) =>
  attributes.get('primitiveUnits') === 'objectBoundingBox' ? 100 : percent

/**
 * Each effect draws anew what it takes from others: a few that take the same thing twice, one after the other, would
 * draw it millions of times. `percent` is what one unit of length is of the whole drawing.
 */
export function filterCost({ attributes, children }: SvgNode, percent: number): number {
  const unit = unitOf(attributes, percent)
  const results = new Map<string, number>()
  let last = 0
  const inputCost = (effect: SvgNode, name: string): number => {
    const input = effect.attributes.get(name)
    if (!input) return last
    return results.get(input) ?? (/^(Source|Background|Fill|Stroke)/.test(input) ? 0 : last)
  }
  for (const effect of children) {
    if (typeof effect === 'string') continue
    let cost = effectCost(effect, unit)
    if (effect.name === 'feMerge') {
      for (const part of effect.children) cost += typeof part === 'string' ? 0 : 10 + inputCost(part, 'in')
    } else cost += inputCost(effect, 'in')
    if (/Blend|Composite|Displacement/.test(effect.name)) cost += inputCost(effect, 'in2')
    last = cost
    results.set(effect.attributes.get('result') ?? '', cost)
  }
  return last
}

/** Effects that look farther make browsers draw what is far outside, too. */
const FAR = 10
const REACHES: Record<string, string> = {
  feGaussianBlur: 'stdDeviation',
  feDropShadow: 'stdDeviation',
  feMorphology: 'radius',
  feDisplacementMap: 'scale',
}

export function looksFar({ attributes, children }: SvgNode, percent: number): boolean {
  const unit = unitOf(attributes, percent)
  return children.some(effect => {
    if (typeof effect === 'string') return false
    const reaches = numbersIn(effect.attributes.get(REACHES[effect.name] ?? ''))
    return effect.name === 'feTile' || reaches.some(reach => unit * Math.abs(reach) > FAR)
  })
}

/** Browsers make a picture of each letter, as large as its line is wide. */
export function wideLetterCost({ children }: SvgNode, width: number): number {
  const letters = children.reduce((sum, child) => sum + (typeof child === 'string' ? child.length : 0), 0)
  return (letters * width ** 2) / 300
}

/** Of effects that a style names itself, as `blur(5px)`. */
export function styledFilter(value: string, percent: number): { cost: number; looksFar: boolean } {
  const functions = value.replace(/url\(#\w+\)|(rgb|hsl)a?\([^()]*\)|#[\da-f]+|(?<![-\d.])[-\d.]+deg/gi, '')
  const isPlain = !/\d(?!px)[a-z]/i.test(functions)
  const reach = isPlain ? percent * Math.max(0, ...numbersIn(functions)) : Infinity
  return { cost: (functions.split('(').length - 1) * blurCost(reach), looksFar: reach > FAR }
}

function textCost({ attributes, children }: SvgNode): number {
  // Each letter with a place of its own.
  let cost =
    ['x', 'y', 'dx', 'dy', 'rotate'].reduce((sum, name) => sum + (attributes.get(name)?.length ?? 0), 0) *
    LETTER
  for (const child of children) {
    if (typeof child !== 'string') continue
    const foreign = child.replace(/[\s!-~]+/g, '').length
    cost += child.length * LETTER + foreign * FOREIGN_LETTER
  }
  return cost
}

/** What an element costs each time it is drawn, without what it holds and refers to. */
export function costCounter(): (node: SvgNode) => number {
  const fonts = new Set<string>()
  const count = (node: SvgNode): number => {
    const { name, attributes, style } = node
    let cost = ELEMENTS[name] ?? 1
    for (const values of [attributes, style])
      for (const value of values.values()) cost += value.length * OUTLINE_LETTER
    if (TEXTS.has(name)) cost += textCost(node)
    for (const property of ['font', 'font-family', 'font-size']) {
      const font = lookUp(node, property)
      if (font === undefined || fonts.has(font)) continue
      fonts.add(font)
      cost += NEW_FONT
    }
    const clip = lookUp(node, 'clip-path') ?? ''
    if (/^\w+\((?!#)/.test(clip)) cost += LEAF_LAYER + clip.length * CLIP_LETTER
    if (lookUp(node, 'opacity') !== undefined) cost += node.children.length > 0 ? LAYER : LEAF_LAYER
    return lookUp(node, 'mix-blend-mode') === undefined ? cost : cost + LAYER
  }
  const known = new Map<SvgNode, number>()
  return node => {
    const cost = known.get(node) ?? count(node)
    known.set(node, cost)
    return cost
  }
}
