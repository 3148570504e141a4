/*
 * Feeds series of scroll positions through followScroll, starting from visible toolbars, and
 * checks only whether they are shown at the end.
 */
import { expect, it } from 'vitest'
import { followScroll, initialToolbars } from './toolbarMotion'

const at = (offset: number, viewportHeight = 600, contentHeight = 2000) => ({
  offset,
  viewportHeight,
  contentHeight,
})
const after = (...scrolls: ReturnType<typeof at>[]) => scrolls.reduce(followScroll, initialToolbars).areShown

it('hides the toolbars on the way down and shows them on the way up', () => {
  expect(after(at(90))).toBe(true)
  expect(after(at(90), at(150))).toBe(false)
  expect(after(at(150), at(200, 690), at(180, 690))).toBe(true)
  expect(after(at(150), at(0, 690))).toBe(true)
  expect(after(at(150, 600, 500))).toBe(true)
  expect(after(at(150), at(0, 690, 690))).toBe(true)
})

// The viewport grows from 600 to 650 to 690 here, so each smaller offset counts as layout movement
// and not as scrolling up.
it('keeps them hidden when their own collapse moves the end of the page', () => {
  expect(after(at(1400), at(1350, 650), at(1310, 690))).toBe(false)
})
