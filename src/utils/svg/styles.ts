import parse, { type Declaration, type Part, type StyleNode } from 'css-tree/parser'
import type { SvgNode } from './parseSvg'
import type { Budget } from './readSvg'

interface Rule {
  /** What an element and its ancestors must be, from the left; ' ' or '>' stands between them. */
  selector: Part[]
  specificity: number
  declarations: Declaration[]
  /** Its place among all rules: the last one wins. */
  rank: number
}

const isDeclaration = (node: StyleNode): node is Declaration => node.type === 'Declaration'

const WEIGHTS: Partial<Record<Part['type'], number>> = {
  IdSelector: 1_000_000,
  ClassSelector: 1000,
  PseudoClassSelector: 1000,
  TypeSelector: 1,
}

const isKnown = ({ type, name }: Part) =>
  type === 'Combinator'
    ? name === ' ' || name === '>'
    : type in WEIGHTS && (type !== 'PseudoClassSelector' || name === 'root')

/** Sheets for other screens, movement and fonts are left out. */
const isForAll = (query: string) => /^(\s*(screen|all)\s*|.*prefers-color-scheme:\s*light.*)$/i.test(query)

function readRules(nodes: Iterable<StyleNode>): Rule[] {
  return Array.from(nodes).flatMap(node => {
    if (node.type === 'Atrule') {
      return node.name === 'media' && node.block && isForAll(node.prelude?.value ?? '')
        ? readRules(node.block.children)
        : []
    }
    if (node.type !== 'Rule' || node.prelude.type === 'Raw') return []
    const declarations = Array.from(node.block.children).filter(isDeclaration)
    return Array.from(node.prelude.children, ({ children }) => Array.from(children))
      .filter(selector => selector.every(isKnown))
      .map(selector => ({
        selector,
        specificity: selector.reduce(
          (sum, part) => sum + (part.name === '*' ? 0 : (WEIGHTS[part.type] ?? 0)),
          0,
        ),
        declarations,
        rank: 0,
      }))
  })
}

/** By which a rule is found: a name that its last part asks for. */
function keyOf({ selector }: Rule): string {
  const last = selector.slice(selector.map(({ type }) => type).lastIndexOf('Combinator') + 1)
  const part = last.find(({ type }) => type === 'IdSelector' || type === 'ClassSelector') ?? last[0]
  return part ? `${part.type}${part.name}` : ''
}

const keysFor = (node: SvgNode) => [
  'TypeSelector*',
  'PseudoClassSelectorroot',
  `TypeSelector${node.name}`,
  `IdSelector${node.id}`,
  ...Array.from(node.classes, name => `ClassSelector${name}`),
]

function fitsPart(node: SvgNode, { type, name }: Part): boolean {
  if (type === 'IdSelector') return node.id === name
  if (type === 'ClassSelector') return node.classes.has(name)
  if (type === 'PseudoClassSelector') return !node.parent
  return name === '*' || name === node.name
}

/** Of an element itself. The parser would clear its memory for each, as large as the longest sheet that it ever read. */
const readStyle = (style: string): Declaration[] =>
  Array.from(style.replace(/\/\*.*?(\*\/|$)/gs, '').matchAll(/([^;"']+|"[^"]*"|'[^']*')+/g), ([part]) => {
    const [, property = '', value = '', important] =
      /^\s*([\w-]+)\s*:([^!]*)(!\s*important\s*)?$/i.exec(part) ?? []
    return { type: 'Declaration', property, important: important !== undefined, value: { value } }
  })

/** Tells what style sheets and the element itself say of it, the strongest last. */
export function styleFinder(css: string, budget: Budget): (node: SvgNode) => Declaration[] {
  // Each mark may begin something that the parser keeps; the letters of an embedded font cost nothing.
  budget.spend(3 * css.split(/[^\w+/=\s]/).length)
  const { children } = parse(css, {
    parseValue: false,
    parseAtrulePrelude: false,
    // The parser takes long to describe what it can't read.
    onParseError: () => budget.spend(2000),
  })
  const rules = new Map<string, Rule[]>()
  const sheet = readRules(children)
  // Equal ones keep their order.
  for (const [rank, rule] of sheet.sort((a, b) => a.specificity - b.specificity).entries()) {
    rule.rank = rank
    const key = keyOf(rule)
    const others = rules.get(key)
    if (others) others.push(rule)
    else rules.set(key, [rule])
  }

  const fits = (node: SvgNode | undefined, selector: Part[], end: number): boolean => {
    budget.spend(1)
    if (!node) return false
    const part = selector[end]
    if (!part) return true
    if (part.type !== 'Combinator') return fitsPart(node, part) && fits(node, selector, end - 1)
    if (part.name === '>') return fits(node.parent, selector, end - 1)
    for (let above = node.parent; above; above = above.parent) if (fits(above, selector, end - 1)) return true
    return false
  }

  const inline = new Map<string, Declaration[]>()
  return node => {
    const found = keysFor(node)
      .flatMap(key => rules.get(key) ?? [])
      .filter(({ selector }) => fits(node, selector, selector.length - 1))
      .sort((a, b) => a.rank - b.rank)
      .flatMap(({ declarations }) => declarations)
    const style = node.attributes.get('style') ?? ''
    const own = inline.get(style) ?? readStyle(style)
    inline.set(style, own)
    found.push(...own)
    budget.spend(found.length)
    if (!found.some(({ important }) => important)) return found
    return [...found.filter(({ important }) => !important), ...found.filter(({ important }) => important)]
  }
}
