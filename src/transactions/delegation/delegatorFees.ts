import { QSK, R3AP, ZEMT } from '@/constants/tokens'
import { GasPriceCoefficient } from '@/types'
import { BigNutils } from '@/utils/BigNutils'
import { type FeeOptions, forEachSpeed, protect } from '../fees/FeeOption'
import type { GenericDelegatorEstimate } from './genericDelegator'

/** Fee tokens other than ZEMT; all have 18 decimals. */
const DELEGATOR_TOKENS = [QSK.symbol, R3AP.symbol]
const DECIMALS = 18

/** By token symbol. */
export type DelegatorFeeOptions = Partial<Record<string, FeeOptions>>

const SPEED_NAMES = {
  [GasPriceCoefficient.REGULAR]: 'regular',
  [GasPriceCoefficient.MEDIUM]: 'medium',
  [GasPriceCoefficient.HIGH]: 'high',
} as const

/** ZEMT first, then what the service takes and the wallet knows. */
export const toFeeTokens = (coins: readonly string[] = []): string[] => [
  ZEMT.symbol,
  ...new Set(coins.filter(coin => DELEGATOR_TOKENS.includes(coin))),
]

/** A token whose price is missing for any speed is left out: unknown is not free. */
export function toDelegatorFeeOptions(
  { transactionCost }: GenericDelegatorEstimate,
  isPelagon: boolean,
): DelegatorFeeOptions {
  const costAt = (speed: GasPriceCoefficient, token: string) =>
    transactionCost[isPelagon ? SPEED_NAMES[speed] : 'legacy']?.[token.toLowerCase()]
  const priced = DELEGATOR_TOKENS.filter(token =>
    Object.values(forEachSpeed(speed => costAt(speed, token))).every(cost => cost !== undefined),
  )
  return Object.fromEntries(
    priced.map(token => [
      token,
      protect(
        forEachSpeed(speed => {
          const fee = BigNutils(costAt(speed, token)).addTrailingZeros(DECIMALS).decimals(0)
          return { estimatedFee: fee, maxFee: fee.clone(), priorityFee: BigNutils(0) }
        }),
      ),
    ]),
  )
}
