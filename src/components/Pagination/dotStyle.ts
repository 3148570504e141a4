export const dotStyles = {
  ACTIVE: { size: 8, opacity: 1 },
  INACTIVE: { size: 8, opacity: 0.2 },
  MEDIUM: { size: 5, opacity: 0.2 },
  SMALL: { size: 3, opacity: 0.2 },
} as const

export type DotStyleName = keyof typeof dotStyles

/** Below this many pages all dots are alike, and nothing scrolls. */
export const FEWEST_TO_SCROLL = 5

export function getDotStyle(idx: number, pageIdx: number, maxPage: number): DotStyleName {
  if (idx === pageIdx) return 'ACTIVE'
  if (maxPage < FEWEST_TO_SCROLL) return 'INACTIVE'
  // Three full dots always show: on the first pages they are the first three.
  const lastFull = Math.max(2, pageIdx)
  const away = idx > lastFull ? idx - lastFull : lastFull - 2 - idx
  if (away <= 0) return 'INACTIVE'
  return away === 1 ? 'MEDIUM' : 'SMALL'
}

/** On the first pages the far dots only take up room. */
export const isDotHidden = (idx: number, pageIdx: number): boolean =>
  pageIdx <= 2 ? idx >= 5 : pageIdx === 3 && idx >= 6

export const stripOffset = (pageIdx: number, ratio: number): number =>
  Math.max(0, (18 + (pageIdx - 4) * 9) * ratio)

export const clampPage = (pageIdx: number, maxPage: number): number =>
  Math.max(0, Math.min(pageIdx, maxPage - 1))
