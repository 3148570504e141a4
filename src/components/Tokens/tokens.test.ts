/*
 * Checks the texts and market ids of a swap's sides, including small amounts and unknown tokens.
 */
import { expect, it } from 'vitest'
import { QSK, ZEMT } from '@/constants/tokens'
import type { FungibleToken } from '@/types'
import { swapMarketId, swapSideTexts } from './swapSide'

it('tells what a side of a swap was worth', () => {
  const token: FungibleToken = { ...QSK, address: '0x1', decimals: 6 }
  expect(swapSideTexts(token, '1234567', undefined)).toEqual({ amount: '1.23' })
  // Raw amounts may be hexadecimal: 0x7 with 0 decimals is 7, and 7 × 2 is 14.00.
  expect(swapSideTexts({ ...token, decimals: 0 }, '0x7', 2)).toEqual({ amount: '7', fiatValue: '14.00' })
  expect(swapSideTexts(token, '2345678000000', 0.5)).toEqual({ amount: '2,345,678', fiatValue: '1172839.00' })
  // 10000 / 10^6 is 0.01; times 0.024 that is 0.00024, too little for two decimals.
  expect(swapSideTexts(token, '10000', 0.024)).toEqual({ amount: '0.01', fiatValue: '< 0.01' })
  expect(swapSideTexts(undefined, '10000', 1)).toEqual({})
  // Letter case in an address must not matter.
  expect([QSK.address, ZEMT.address.toUpperCase().replace('0X', '0x'), '0x1'].map(swapMarketId)).toEqual([
    'oskane',
    'zemtor-token',
    undefined,
  ])
})
