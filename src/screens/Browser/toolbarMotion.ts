import type { PageScroll } from '@/platform/WebPage.types'

export interface Toolbars {
  areShown: boolean
  lastOffset: number
  /** The page grows when the toolbars collapse. */
  tallestViewport?: number
}

export const initialToolbars: Toolbars = { areShown: true, lastOffset: 0 }

const HIDE_AFTER = 100

/** Hidden while the reader goes down a long page. */
export function followScroll(
  toolbars: Toolbars,
  { offset, viewportHeight, contentHeight }: PageScroll,
): Toolbars {
  const { areShown, lastOffset } = toolbars
  const tallestViewport = areShown
    ? toolbars.tallestViewport
    : Math.max(viewportHeight, toolbars.tallestViewport ?? 0)
  const viewport = tallestViewport ?? viewportHeight
  const next = { areShown, lastOffset: offset, tallestViewport }
  if (contentHeight <= viewport) return next
  const isBouncing = offset > contentHeight - viewport
  if (offset <= 0 || (!areShown && offset < lastOffset && !isBouncing)) return { ...next, areShown: true }
  if (areShown && offset > lastOffset && offset > HIDE_AFTER) return { ...next, areShown: false }
  return next
}
