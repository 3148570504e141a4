/*
 * Checks the "Max" amount and the balance limit at their edges.
 */
import { expect, it } from 'vitest'
import { isOverBalance, maxAmount } from './conversionAmount'

const held = (balance: string) => ({
  balance,
  tokenAddress: '',
  timeUpdated: '',
  isHidden: false,
  isCustomToken: false,
})

// 1234.5678… is cut to 1234.56, not rounded up, as 1234.57 would exceed the balance. A missing
// balance gives "0".
it('"Max" is a plain number of the digits shown, or all of less', () => {
  expect(maxAmount(held('1234567899999999999999'))).toBe('1234.56')
  expect(maxAmount(held('5'))).toBe('0.000000000000000005')
  expect(maxAmount()).toBe('0')
})

it('one base unit too many is too much', () => {
  const balance = held('1500000000000000000')
  expect(isOverBalance('1.5', balance)).toBe(false)
  expect(isOverBalance('1.500000000000000001', balance)).toBe(true)
  expect(isOverBalance('', balance)).toBe(false)
})
