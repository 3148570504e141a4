/*
 * Checks fee arithmetic of both schemes, the prices of fee delegators and the tolerance for signed
 * fees, all on literal input without a node. Fee histories go in as hexadecimal texts, and amounts
 * are mostly compared as decimal texts, so that expected values show the exact rounding.
 */
import { expect, it } from 'vitest'
import { GasPriceCoefficient, NETWORK_TYPE } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { toDelegatorFeeOptions, toFeeTokens } from '../delegation/delegatorFees'
import { estimateGenericDelegatorFees, isGenericDelegatorUrl } from '../delegation/genericDelegator'
import { isNear, mostCharged } from '../delegation/validateGenericDelegatorTx'
import { legacyFeeOptions } from './legacyFees'
import { calculateFeeHistory, isBaseFeeRampingUp, isSpeedChangeUseful, pelagonTxOptions } from './pelagonFees'

const { REGULAR, MEDIUM, HIGH } = GasPriceCoefficient
const hex = (...values: number[]) => values.map(value => `0x${value.toString(16)}`)

/**
 * Runs a history through to the fields of a transaction, in the order regular, medium, high. Just
 * the last base fee, 1000, counts; 900 is there to show that older ones are ignored. Without tips
 * the undefined result is passed on.
 */
const maximaOf = (reward: string[][] | undefined, maxPriorityFee: number) => {
  const perGas = calculateFeeHistory({ baseFeePerGas: hex(900, 1000), reward }, maxPriorityFee)
  return perGas && [REGULAR, MEDIUM, HIGH].map(speed => pelagonTxOptions(perGas)[speed])
}

it('takes tips from the newest block, or averages when it tells no difference', () => {
  const fees = (...pairs: [string, string][]) =>
    pairs.map(([maxFeePerGas, maxPriorityFeePerGas]) => ({ maxFeePerGas, maxPriorityFeePerGas }))
  // The newest tips are three different values, so they are used directly: regular is 1000 × 1.02
  // + 10 = 1030. With a cap of 15 the tips 20 and 30 are both cut to 15, giving 1030 + 15 and 1046
  // + 15.
  const telling = [hex(1, 1, 1), hex(10, 20, 30)]
  expect(maximaOf(telling, 100)).toEqual(fees(['1030', '10'], ['1050', '20'], ['1076', '30']))
  expect(maximaOf(telling, 15)).toEqual(fees(['1030', '10'], ['1045', '15'], ['1061', '15']))
  // Two of the newest tips are equal, so each speed averages its column over both blocks: (1 + 10)
  // / 2 = 5.5 is cut to 5, then 6 and 19.
  const equal = [hex(1, 2, 8), hex(10, 10, 30)]
  expect(maximaOf(equal, 100)).toEqual(fees(['1025', '5'], ['1036', '6'], ['1065', '19']))
  expect(maximaOf(undefined, 100)).toBeUndefined()
  expect(maximaOf([], 100)).toBeUndefined()
})

// The ramp compares the last fee with the one at index 3, and the limit itself doesn't count: 1000
// to 1050 is no ramp, 1051 is. In the steep case the peak at index 6 is compared with index 2, and
// 1000 to 1100 is enough to make a higher speed useful.
it.each([
  ['no history', [], false, false],
  ['flat', [1000, 1000, 1000, 1000, 1000, 1000, 1000, 1009], false, false],
  ['rising by more than 5 percent', [1000, 1000, 1000, 1000, 1010, 1020, 1040, 1051], true, true],
  ['a late peak after a slow rise', [1000, 1000, 1010, 1015, 1020, 1030, 1040, 1050], false, false],
  ['a steep late peak that is over', [1000, 1000, 1000, 1000, 1000, 1000, 1100, 1050], false, true],
  ['an early peak that is over', [1000, 1100, 1090, 1080, 1070, 1060, 1050, 1000], false, false],
  ['an early peak that holds', [1000, 1100, 1099, 1099, 1099, 1099, 1099, 1099], false, true],
  ['a chain without base fees', [0, 0, 0, 0, 0, 0, 0, 0], false, false],
])('reads the trend of the base fee: %s', (_name, fees, isRampingUp, isUseful) => {
  const history = { baseFeePerGas: hex(...fees) }
  expect([isBaseFeeRampingUp(history), isSpeedChangeUseful(history)]).toEqual([isRampingUp, isUseful])
})

it('takes "0x" for zero', () => {
  const history = { baseFeePerGas: Array(8).fill('0x'), reward: [['0x', '0x', '0x']] }
  expect([isBaseFeeRampingUp(history), isSpeedChangeUseful(history)]).toEqual([false, false])
  expect(calculateFeeHistory(history, '0x')?.[HIGH].maxFee.isZero).toBe(true)
})

it('prices gas by coefficient, cut to whole wei', () => {
  const gas = {
    caller: '',
    gas: 21_000,
    reverted: false,
    revertReason: '',
    vmError: '',
    baseGasPrice: '10000000000000',
  }
  // Medium adds 4980392156862 wei to the base price. The fraction is dropped before multiplying by
  // 21000 gas; dropping it afterwards would end in 117647 instead of 102000.
  const options = legacyFeeOptions(gas)
  expect([REGULAR, MEDIUM, HIGH].map(speed => options[speed].maxFee.toString)).toEqual([
    '210000000000000000',
    '314588235294102000',
    '420000000000000000',
  ])
  expect(legacyFeeOptions(undefined)[HIGH].maxFee.isZero).toBe(true)
})

it('offers only known fee tokens, at the price of their speed', async () => {
  expect(toFeeTokens()).toEqual(['ZEMT'])
  expect(toFeeTokens(['QSK', 'B4LT'])).toEqual(['ZEMT', 'QSK'])

  // QSK lacks a high price on purpose, and the legacy price differs from the others to show which
  // table was read.
  const transactionCost = {
    legacy: { r3ap: 9 },
    regular: { r3ap: 0.5, qsk: 1 },
    medium: { r3ap: 0.6, qsk: 2 },
    high: { r3ap: 0.7 },
  }
  const { R3AP, QSK } = toDelegatorFeeOptions({ transactionCost }, true)
  expect(R3AP?.[REGULAR].maxFee.toString).toBe(`5${'0'.repeat(17)}`)
  // Without a price for each speed a token is unknown, not free.
  expect(QSK).toBeUndefined()
  // With false the legacy price of 9 applies even to the high speed.
  expect(toDelegatorFeeOptions({ transactionCost }, false).R3AP?.[HIGH].maxFee.toString).toBe(
    `9${'0'.repeat(18)}`,
  )

  const request = { networkType: NETWORK_TYPE.OTHER, clauses: [], signer: '' }
  await expect(estimateGenericDelegatorFees(request)).rejects.toThrow('[GENERIC DELEGATOR]: Invalid Network')
  expect(isGenericDelegatorUrl('no address')).toBe(false)
})

it('keeps free exactly what is signed for', () => {
  // The smallest quotes test the rounding, and the last exceeds what a number can hold exactly.
  // One unit above the most that is charged must already fail.
  for (const quoted of [1n, 99n, 190_000_000_000_000_007n]) {
    const most = mostCharged(BigNutils(quoted)).toBigInt
    expect([isNear(most, quoted), isNear(most + 1n, quoted)]).toEqual([true, false])
  }
})
