/*
 * Checks how settleAmount makes room for a fee, or declines to, and how shownAmount writes
 * amounts. Balance and fee are given in token units and turned into base units of 18 decimals.
 */
import { expect, it } from 'vitest'
import { QSK, R3AP, ZEMT } from '@/constants/tokens'
import { NETWORK_TYPE } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { settleAmount } from './settleAmount'
import { shownAmount } from './shownAmount'

const units = (amount: string) => BigNutils(amount).addTrailingZeros(18)

/**
 * By default the whole balance of 10 is sent with a fee of 0.21 in the same token; each case names
 * what differs.
 */
function settle({ entered = '10', balance = '10', fee = '0.21', token = ZEMT, feeToken = 'ZEMT' }) {
  const maxFee = units(fee)
  const networkType = NETWORK_TYPE.MAIN
  return settleAmount({ entered, token, balance: units(balance).toString, feeToken, maxFee, networkType })
}

it('lowers the amount by a fee in the same token', () => {
  expect(settle({})).toBe('9.79')
  // 9.913456 is left, cut to four decimals: rounding up would exceed the balance.
  expect(settle({ balance: '10.123456' })).toBe('9.9134')
  expect(settle({ token: R3AP, feeToken: 'R3AP' })).toBe('9.79')
  // 3 fits beside the fee, so it stays as entered.
  expect(settle({ entered: '3' })).toBe('3')
  // Everything above the fee can be sent, be it ever so little.
  expect(settle({ balance: '0.21000001' })).toBe('0.00000001')
})

it('leaves the amount alone when sending less would not help', () => {
  expect(settle({ balance: '0.21' })).toBeUndefined()
  // The fee is due in ZEMT, so sending less R3AP wouldn't pay it.
  expect(settle({ token: R3AP })).toBeUndefined()
  // The symbol matches but the address doesn't, and the address decides.
  expect(settle({ token: { ...R3AP, address: `0x${'6'.repeat(40)}` }, feeToken: 'R3AP' })).toBeUndefined()
  expect(settle({ token: QSK, feeToken: 'R3AP' })).toBeUndefined()
})

it('shows 4 decimals, but nothing that is sent as zero', () => {
  expect(shownAmount('1234.56789', 'en-US')).toBe('1,234.5678')
  expect(shownAmount('1234.5', 'nl-BE')).toBe('1.234,5')
  expect(shownAmount('0.00001', 'en-US')).toBe('< 0.0001')
  expect(shownAmount('0', 'en-US')).toBe('0')
})
