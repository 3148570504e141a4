import { Interface } from 'ethers'
import { expect, it } from 'vitest'
import { B4LT, R3AP, TEST_B4LT_ADDRESS, TEST_R3AP_ADDRESS } from '@/constants/tokens'
import { convertB4ltClauses, convertR3apClauses, getConvertedR3ap } from './conversionClauses'

const calls = new Interface([
  'function approve(address spender, uint256 value)',
  'function convertToB4LT(uint256 amount)',
  'function convertToR3AP(uint256 amount)',
])
const UNITS = 1_500_000_000_000_000_000n
const main = { R3AP, B4LT }

it('allows the voting token just what is converted, then converts it', () => {
  const test = { R3AP: { address: TEST_R3AP_ADDRESS }, B4LT: { address: TEST_B4LT_ADDRESS } }
  for (const tokens of [main, test]) {
    const spender = tokens.B4LT.address
    expect(convertR3apClauses('1.5', tokens)).toEqual([
      {
        to: tokens.R3AP.address,
        value: '0x0',
        data: calls.encodeFunctionData('approve', [spender.toLowerCase(), UNITS]),
      },
      { to: spender, value: '0x0', data: calls.encodeFunctionData('convertToB4LT', [UNITS]) },
    ])
    expect(convertB4ltClauses('1.5', tokens)).toEqual([
      { to: spender, value: '0x0', data: calls.encodeFunctionData('convertToR3AP', [UNITS]) },
    ])
  }
  expect(convertR3apClauses('0', main)).toHaveLength(2)
  expect(() => convertR3apClauses('0.0000000000000000001', main)).toThrow()
})

it('tells what leaves the reward tokens', () => {
  const converted = (clauses: ReturnType<typeof convertR3apClauses>, address = B4LT.address) =>
    clauses.map(clause => getConvertedR3ap(clause, address))
  expect(converted(convertR3apClauses('1.5', main))).toEqual([undefined, String(UNITS)])
  expect(converted(convertB4ltClauses('1.5', main))).toEqual([undefined])
  expect(converted(convertR3apClauses('1.5', main), TEST_B4LT_ADDRESS)).toEqual([undefined, undefined])
})
