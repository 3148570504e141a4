/*
 * Checks the arithmetic behind the chart with tiny series.
 */
import { expect, it } from 'vitest'
import { pointAt, relativeChange, shownPrice } from './chartFigures'

/**
 * Each value gets its position as timestamp, which these checks do not look at.
 */
const series = (...values: number[]) => values.map((value, timestamp) => ({ timestamp, value }))

it('tells price and change up to the point under the finger, else over the whole chart', () => {
  const rising = series(2, 3, 5)
  // From 2 to 5 is a rise of 150 percent, and up to the middle point, from 2 to 3, one of 50.
  expect([shownPrice(rising, -1), relativeChange(rising, -1)]).toEqual([5, 150])
  expect([shownPrice(rising, 1), relativeChange(rising, 1)]).toEqual([3, 50])
  expect(relativeChange(rising, 0)).toBe(0)
  expect(relativeChange(series(0, 4), -1)).toBe(0)
  expect([shownPrice([], -1), relativeChange([], -1)]).toEqual([0, 0])
})

it('finds the nearest point, also beyond the edges', () => {
  // On a width of 100 with three points, 26 gives 0.52 and 74 gives 1.48, both rounded to 1;
  // places outside are held at the first or last point.
  expect([-20, 0, 26, 74, 400].map(x => pointAt(x, 100, 3))).toEqual([0, 0, 1, 1, 2])
  expect(pointAt(50, 100, 1)).toBe(0)
})
