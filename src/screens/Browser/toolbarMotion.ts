import type { PageScroll } from '@/platform/WebPage.types'

export interface Toolbars {
  areShown: boolean
  last?: PageScroll
  /** The page grows when the toolbars collapse. */
  tallestViewport?: number
}

export const initialToolbars: Toolbars = { areShown: true }

const HIDE_AFTER = 100

/** Hidden while the reader goes down a long page. */
export function followScroll({ areShown, last, ...held }: Toolbars, scroll: PageScroll): Toolbars {
  const { offset, viewportHeight, contentHeight } = scroll
  const tallestViewport = areShown
    ? held.tallestViewport
    : Math.max(viewportHeight, held.tallestViewport ?? 0)
  const next = { areShown, last: scroll, tallestViewport }
  const end = contentHeight - (tallestViewport ?? viewportHeight)
  // Nobody can scroll up on a page that has become short: it gives the toolbars back by itself.
  if (end <= 0 || offset <= 0) return { ...next, areShown: true }
  // The toolbars themselves move a page that stands at its end. Following that, they would flicker for ever.
  if (last && last.viewportHeight !== viewportHeight) return next
  const lastOffset = last?.offset ?? 0
  if (areShown && offset > lastOffset && offset > HIDE_AFTER) return { ...next, areShown: false }
  if (!areShown && offset < lastOffset && offset <= end) return { ...next, areShown: true }
  return next
}
