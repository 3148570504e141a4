/*
 * Checks the fee texts, the refresh countdown, the lookup of fee tokens and the sponsor label with
 * fixed inputs, so no store or network is needed.
 */
import { expect, it } from 'vitest'
import { QSK, R3AP, TEST_R3AP_ADDRESS } from '@/constants/tokens'
import { NETWORK_TYPE } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { sponsorLabel } from './delegation/sponsorLabel'
import { feeInFiat, feeText, findFeeToken, secondsToRefresh } from './feeFigures'

it('values a fee only at a price', () => {
  const fee = BigNutils('4000000000000000')
  expect(feeInFiat(fee, undefined)).toBeUndefined()
  // With 18 decimals the fee is 0.004 tokens: 0.00008 at this rate, too small for two decimals,
  // and 4 at the next.
  expect(feeInFiat(fee, 0.02)).toBe('< 0.01')
  expect(feeInFiat(fee, 1000)).toBe('4.00')
  // The amounts change in place when calculated with.
  expect(fee.toString).toBe('4000000000000000')
})

it('never writes a fee as nothing', () => {
  const write = (fee: string) => feeText(BigNutils(fee), value => value.toFixed(2))
  expect(['0', '4000000000000000', '210000000000000000'].map(write)).toEqual(['0.00', '< 0.01', '0.21'])
})

it('counts down to the next reading of the fees', () => {
  // An age of 5,500 ms leaves a part of a second, which is floored to 4; one of 12,000 is past the
  // interval and stops at 0.
  expect([12_000, 8_000, 6_000, 5_500].map(age => secondsToRefresh(100_000 - age, 100_000))).toEqual([
    0, 2, 4, 4,
  ])
})

it('knows fee tokens by their address', () => {
  const impostor = { ...R3AP, address: `0x${'6'.repeat(40)}` }
  const onTest = { ...R3AP, address: TEST_R3AP_ADDRESS }
  // The impostor stands first, so a search by symbol alone would return it.
  const tokens = [impostor, QSK, R3AP, onTest]
  expect(findFeeToken('R3AP', tokens, NETWORK_TYPE.MAIN)).toBe(R3AP)
  expect(findFeeToken('R3AP', tokens, NETWORK_TYPE.TEST)).toBe(onTest)
  expect(findFeeToken('R3AP', [impostor], NETWORK_TYPE.MAIN)).toBeUndefined()
})

it('shows a sponsor by host and path, and any other text as it is', () => {
  expect(sponsorLabel('https://pay.example/by/me?key=1')).toBe('pay.example/by/me')
  expect(sponsorLabel('no address')).toBe('no address')
})
