/*
 * Checks the plain functions behind the page dots and the step bar, without rendering anything. A
 * whole row of dots is written as a string, so that an expected picture can be read at a glance.
 */
import { expect, test } from 'vitest'
import { clampPage, getDotStyle, isDotHidden, stripOffset } from './dotStyle'
import { stepFill, stepState } from './stepState'

const letters = { ACTIVE: 'A', INACTIVE: 'I', MEDIUM: 'm', SMALL: 's' }
/**
 * One letter for each page, a full stop for a hidden dot; `page` counts from 0.
 */
const row = (page: number, pages: number) =>
  Array.from({ length: pages }, (_, i) =>
    isDotHidden(i, page) ? '.' : letters[getDotStyle(i, page, pages)],
  ).join('')

test.each([
  [1, 4, 'IAII'],
  [0, 5, 'AIIms'],
  [4, 5, 'smIIA'],
  [0, 10, 'AIIms.....'],
  [2, 10, 'IIAms.....'],
  [3, 10, 'mIIAms....'],
  [5, 10, 'ssmIIAmsss'],
  [9, 10, 'ssssssmIIA'],
])('page %i of %i: %s', (page, pages, expected) => {
  expect(row(page, pages)).toBe(expected)
})

test('the strip moves by one small dot from page 3 on', () => {
  // Page 3 gives 18 + (3 - 4) × 9 = 9. Page 0 would give -18 and is held at 0.
  expect([0, 2, 3, 4, 9].map(page => stripOffset(page, 1))).toEqual([0, 0, 9, 18, 63])
  expect([clampPage(-1, 5), clampPage(5, 5)]).toEqual([0, 4])
})

test('steps before the current one are done, and a bar past the last step is full', () => {
  const steps = [{ progressPercentage: 15 }, { progressPercentage: 50 }, { progressPercentage: 0 }]
  expect([0, 1, 2].map(i => stepState(i, 1, false))).toEqual(['done', 'current', 'pending'])
  expect([0, 1, 2].map(i => stepState(i, 1, true))).toEqual(['done', 'failed', 'pending'])
  // Step 2 has a percentage of 0 and step 3 doesn't exist: both count as full.
  expect([1, 2, 3].map(current => stepFill(steps, current))).toEqual([50, 100, 100])
})
