/*
 * Checks where a released row comes to rest and which rows closeRows closes.
 */
import { expect, test } from 'vitest'
import { closeRows, restingPoint } from './swipeHandles'

// With one snap point at 58 the divide is 29. The third case aims at 15 + 400 * 0.1 = 55 and
// opens; the fourth at 50 - 50 = 0 and closes.
test.each([
  ['a short pull falls back', 20, 0, 0],
  ['a long one stays', 40, 0, 58],
  ['a flick opens', 15, 400, 58],
  ['a flick back closes', 50, -500, 0],
])('%s', (_name, distance, velocity, rest) => {
  expect(restingPoint(distance, velocity, [58])).toBe(rest)
})

// A Map iterates in insertion order, so the order of the keys can be compared too.
test('opening a row closes every other one', () => {
  const closed: string[] = []
  const row = (key: string) => [key, { open: () => undefined, close: () => void closed.push(key) }] as const
  const rows = { current: new Map([row('a'), row('b'), row('c')]) }
  closeRows(rows, { except: 'b' })
  expect(closed).toEqual(['a', 'c'])
  closeRows(rows)
  expect(closed).toEqual(['a', 'c', 'a', 'b', 'c'])
})
