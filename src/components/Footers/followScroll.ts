export type ScrollPosition = { offset: number; contentHeight: number; viewHeight: number }

const NEAR_END = 10

/** Whether a footer over a scrolling text shows: going up, at the top, near the end. */
export function isFooterShown(position: ScrollPosition, previousOffset: number): boolean {
  const { offset, contentHeight, viewHeight } = position
  const endMark = contentHeight > viewHeight ? contentHeight - viewHeight - NEAR_END : 0
  return offset <= previousOffset || offset <= 0 || offset > endMark
}
