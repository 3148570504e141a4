import { Interface } from 'ethers'
import { expect, it } from 'vitest'
import { R3AP } from '@/constants/tokens'
import type { TranslationFunctions } from '@/i18n'
import type { Clause } from '@/types'
import { askedTotal } from './askedTotal'
import { sumsSent } from './sumsSent'
import { isBelow } from './useLacksBalance'

const STRANGER = `0x${'5e'.repeat(20)}`
const UNKNOWN = `0x${'c4'.repeat(20)}`
const QSK = 10n ** 18n
const calls = new Interface(['function transfer(address, uint256)', 'function buy(uint256)'])

const pay = (value: bigint, data = '0x'): Clause => ({ to: STRANGER, value: `0x${value.toString(16)}`, data })
const send = (to: string, amount: bigint): Clause => ({
  to,
  value: '0x0',
  data: calls.encodeFunctionData('transfer', [STRANGER, amount]),
})
const LL = {
  SEND_AMOUNT: () => 'Amount',
  CONNECTED_APP_token_transfer: () => 'Token transfer',
} as unknown as TranslationFunctions
const total = (...clauses: Clause[]) =>
  askedTotal(clauses, {
    tokens: [
      { ...R3AP, symbol: 'R3AP' },
      { ...R3AP, symbol: 'QSK', address: '0x0' },
    ],
    LL,
    locale: 'en-US',
  }).map(({ sum }) => sum)

it('counts every coin, also those for a contract, to the last digit', () => {
  const call = pay(9000n * QSK, calls.encodeFunctionData('buy', [1]))
  expect(total(pay(1n), call, pay(0n))).toEqual(['9,000.000000000000000001 QSK'])
  expect(total(call)).toEqual([])
})

it('has a line for each token, and no number where that is unknown', () => {
  const upper = R3AP.address.toUpperCase().replace('0X', '0x')
  expect(total(send(R3AP.address, 5n * QSK), send(upper, 20n * QSK), send(UNKNOWN, 7n))).toEqual([
    '25 R3AP',
    expect.stringMatching(/^Token transfer: 0xc4c4/i),
  ])
  const unreadable = { ...send(R3AP.address, 1n), data: '0xa9059cbb00' }
  expect(total(send(R3AP.address, QSK), unreadable)).toEqual(['Token transfer: R3AP'])
})

it('lacks only what is known to be too little', () => {
  const sums = sumsSent([pay(3n), pay(3n), send(R3AP.address, 7n)])
  const has = (tokenAddress: string, balance: string, timeUpdated = '2026') => ({
    tokenAddress,
    balance,
    timeUpdated,
  })
  expect(isBelow(sums, [])).toBe(false)
  expect(isBelow(sums, [has('0x0', '0', '')])).toBe(false)
  expect(isBelow(sums, [has('0x0', '6'), has(R3AP.address, '7')])).toBe(false)
  expect(isBelow(sums, [has('0x0', '5')])).toBe(true)
  expect(isBelow(sums, [has('0x0', '6'), has(R3AP.address, '6')])).toBe(true)
})
