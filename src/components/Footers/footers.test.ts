/*
 * Checks the footer's scroll rule on both sides of its limits.
 */
import { expect, test } from 'vitest'
import { isFooterShown } from './followScroll'

// With a view of 600, content of 1000 has its end mark at 390, which must itself be passed.
test.each([
  ['down by one in the middle', 101, 100, 1000, false],
  ['up by one', 99, 100, 1000, true],
  ['not moved', 100, 100, 1000, true],
  ['bouncing above the top', -5, -10, 1000, true],
  ['at the end mark', 390, 300, 1000, false],
  ['past the end mark', 391, 300, 1000, true],
  ['text shorter than the view', 3, 0, 500, true],
])('%s', (_name, offset, previous, contentHeight, isShown) => {
  expect(isFooterShown({ offset, contentHeight, viewHeight: 600 }, previous)).toBe(isShown)
})
