/*
 * Amounts are cut, not rounded, and a positive one below the last decimal shows as less than it.
 */
import { expect, it } from 'vitest'
import { BigNutils } from './BigNutils'
import { tokenText } from './tokenText'

it.each([
  ['0', 2, '0'],
  ['0.001', 2, '< 0.01'],
  ['0.01', 2, '0.01'],
  ['1.239', 2, '1.23'],
  ['0.00009', 4, '< 0.0001'],
])('writes %s with %i decimals as "%s"', (amount, places, text) => {
  expect(tokenText(BigNutils(amount), places)).toBe(text)
})
