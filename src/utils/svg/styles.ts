import type { SvgNode } from './parseSvg'

export type Declaration = readonly [property: string, value: string]

/** Texts, addresses and comments: what they hold is no part of the rules around them. */
const PARTS = /url\(\s*[^"'()\s][^"'()]*\)|"[^"\n]*"|'[^'\n]*'|\/\*[\s\S]*?(?:\*\/|$)/gi

const plain = (css: string): string =>
  css.replace(PARTS, part => (part.startsWith('/*') ? ' ' : part.replace(/[{};]/g, '')))

/** Any letter can be written as its number. */
export const unescaped = (css: string): string =>
  css
    .replace(/\\([\da-f]{1,6})\s?/gi, (_, code: string) => {
      const point = Number.parseInt(code, 16)
      return point < 0x110000 ? String.fromCodePoint(point) : ''
    })
    .replace(/\\/g, '')

/** Nothing else in a style makes drawing slow. */
const COSTLY = /url\(|data:|blur\(|shadow|dasharray|opacity|blend/i

/** Stands for a property that wasn't understood: it may do whatever its value can do. */
export const ANYTHING = '--'

export function readDeclarations(css: string): Declaration[] {
  if (css.includes('\\')) return [[ANYTHING, unescaped(css)]]
  return plain(css)
    .split(';')
    .flatMap((line): Declaration[] => {
      const colon = line.indexOf(':')
      return colon < 0 ? [] : [[line.slice(0, colon).trim().toLowerCase(), line.slice(colon + 1)]]
    })
}

/** The last part of a selector names the element itself: a class, an id or a kind. Others may fit anything. */
function subjectOf(selector: string): string {
  const last =
    selector
      .trim()
      .split(/[\s>+~]+/)
      .at(-1) ?? ''
  if (!/^[\w-]*(?:[.#][\w-]+)*$/.test(last) || /^(from|to)?$/i.test(last)) return '*'
  return /[.#][\w-]+/.exec(last)?.[0] ?? last.toLowerCase()
}

function readRules(css: string): Map<string, Declaration[]> {
  const rules = new Map<string, Declaration[]>()
  const add = (subject: string, declarations: Declaration[]) => {
    const known = rules.get(subject)
    if (known) known.push(...declarations)
    else rules.set(subject, declarations)
  }
  if (css.includes('\\')) {
    add('*', [[ANYTHING, unescaped(css)]])
    return rules
  }
  for (const part of plain(css).split('}')) {
    const pieces = part.split('{')
    const block = pieces.length > 1 ? pieces.pop()! : ''
    const lines = (pieces.pop() ?? '').split(';')
    const selectors = block && lines.pop()!
    // What stands between nested rules holds for an outer one.
    const loose = [...pieces, ...lines].join(';')
    if (COSTLY.test(loose)) add('*', [[ANYTHING, loose]])
    const declarations = readDeclarations(block).filter(line => COSTLY.test(line.join(':')))
    if (declarations.length === 0) continue
    for (const selector of selectors.split(',')) add(subjectOf(selector), [...declarations])
  }
  return rules
}

/** Finds what a style sheet may say of an element. */
export function styleFinder(css: string): (node: SvgNode) => Declaration[] {
  const rules = readRules(css)
  if (rules.size === 0) return () => []
  return ({ name, attributes }) => {
    const subjects = ['*', name]
    for (const [attribute, value] of attributes) {
      if (attribute === 'id') subjects.push(`#${value}`)
      if (attribute === 'class') subjects.push(...value.split(/\s+/).map(one => `.${one}`))
    }
    return subjects.flatMap(subject => rules.get(subject) ?? [])
  }
}
