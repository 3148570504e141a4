import type { Declaration } from 'css-tree/parser'
import type { SvgNode } from './parseSvg'
import type { Budget } from './readSvg'

/** A value by its name, and what holds without it: a page around the drawing could set it. */
const VARIABLE = /var\(\s*(--[\w-]+)\s*(?:,([^()]*(?:\([^()]*\)[^()]*)*))?\)/gi
/** Longer ones are written for nobody's eyes, and grow without end where they name each other twice. */
export const LONGEST_VALUE = 1000
/** Names that stand for names. Some stand for themselves. */
const DEEPEST = 9

/** Puts values in the place of their names. Each element must `declare` its own before those in it are read. */
export function createVariables(budget: Budget) {
  const known = new Map<SvgNode, Map<string, string>>()

  const resolve = (node: SvgNode, written: string, depth = 0): string => {
    if (written.length > LONGEST_VALUE || depth > DEEPEST) return ''
    if (!written.includes('var(')) return written
    const value = written.replace(VARIABLE, (_, name: string, instead = '') => {
      for (let at: SvgNode | undefined = node; at; at = at.parent) {
        budget.spend(3)
        const found = known.get(at)?.get(name)
        // What it names may mean something else further in.
        if (found !== undefined) return resolve(at, found, depth + 1)
      }
      return resolve(node, instead, depth + 1)
    })
    return value.length > LONGEST_VALUE ? '' : value
  }

  return {
    resolve: (node: SvgNode, written: string) => resolve(node, written),
    declare(node: SvgNode, declarations: Declaration[]): void {
      const own = declarations.filter(({ property }) => property.startsWith('--'))
      if (own.length > 0) known.set(node, new Map(own.map(({ property, value }) => [property, value.value])))
    },
  }
}
