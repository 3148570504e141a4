const LONGEST = 5000
const MOST_VALUES = 200
const CUT = '…'

/** The beginning of a long text, marked as cut. */
export const cutText = (text: string, longest = LONGEST): string =>
  text.length > longest ? text.slice(0, longest).replace(/[\ud800-\udbff]$/, '') + CUT : text

/** The beginning of a large JSON value. An ellipsis stands where the rest was. */
export function cutValue(value: unknown): unknown {
  let letters = LONGEST
  let values = MOST_VALUES
  const isFull = () => letters <= 0 || values <= 0
  const cut = (item: unknown): unknown => {
    if (typeof item === 'string') {
      const kept = cutText(item, Math.max(letters, 0))
      letters -= kept.length
      return kept
    }
    if (typeof item !== 'object' || item === null) return item
    const kept: [string, unknown][] = []
    for (const [key, held] of Object.entries(item)) {
      if (isFull()) {
        kept.push([CUT, CUT])
        break
      }
      values--
      const name = cutText(key, letters)
      letters -= name.length
      kept.push([name, cut(held)])
    }
    return Array.isArray(item) ? kept.map(([, held]) => held) : Object.fromEntries(kept)
  }
  return cut(value)
}
