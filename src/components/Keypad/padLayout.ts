/** Tallest first. The whole pad is on view down to a phone that two apps share; below, its screen scrolls. */
const layouts = [
  { from: 700, above: 80, below: 80, keySize: 80, between: 16 },
  { from: 660, above: 45, below: 32, keySize: 80, between: 16 },
  { from: 520, above: 16, below: 8, keySize: 64, between: 8 },
  { from: 0, above: 8, below: 0, keySize: 44, between: 4 },
] as const

/** The keys for a PIN, and the gaps around the dots over them. */
export const padLayout = (height: number) =>
  layouts.find(({ from }) => height >= from) ?? layouts[layouts.length - 1]
