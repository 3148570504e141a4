/** The numbers of a dotted version; what follows them, such as "-beta", does not count. */
const numbersOf = (version: string): number[] | undefined =>
  /^v?(\d+(?:\.\d+)*)/.exec(version.trim())?.[1]?.split('.').map(Number)

/** Above 0 when a is newer. NaN, which every comparison refuses, when either is no version. */
function compare(a: string, b: string): number {
  const [left, right] = [numbersOf(a), numbersOf(b)]
  if (!left || !right) return Number.NaN
  const place = Array.from({ length: Math.max(left.length, right.length) }, (_, i) => i)
  return place.map(i => (left[i] ?? 0) - (right[i] ?? 0)).find(difference => difference !== 0) ?? 0
}

export const SemanticVersionUtils = {
  moreThan: (a: string, b: string): boolean => compare(a, b) > 0,
  moreThanOrEqual: (a: string, b: string): boolean => compare(a, b) >= 0,
}
