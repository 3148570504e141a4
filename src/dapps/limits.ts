/** What honest requests stay far below: of the deepest known, a marketplace's order, the levels are 25. */
export const MOST_CLAUSES = 1000
const MOST_LEVELS = 40
const MOST_VALUES = 10_000
export const MOST_LETTERS = 500_000

/**
 * Whether a dApp's values, taken together, can be drawn and signed without a pause. To be asked before anything
 * else walks through them: it stops at the first value too many.
 */
export function areWithinLimits(...asked: unknown[]): boolean {
  let values = 0
  let letters = 0

  const isWithin = (value: unknown, level: number): boolean => {
    if (typeof value === 'string') letters += value.length
    if (++values > MOST_VALUES || letters > MOST_LETTERS) return false
    if (typeof value !== 'object' || value === null) return true
    if (level > MOST_LEVELS) return false
    if (Array.isArray(value)) return value.every(item => isWithin(item, level + 1))
    return Object.entries(value).every(([name, item]) => {
      letters += name.length
      return isWithin(item, level + 1)
    })
  }
  return asked.every(value => isWithin(value, 1))
}
