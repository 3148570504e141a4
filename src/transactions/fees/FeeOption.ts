import { GasPriceCoefficient } from '@/types'
import type { BigNumberUtils } from '@/utils/BigNutils'

/** What one speed costs, in base units of the fee token. `clone()` an amount before calculating with it. */
export interface FeeOption {
  /** What will probably be charged. */
  estimatedFee: BigNumberUtils
  /** The most that may be charged. */
  maxFee: BigNumberUtils
  priorityFee: BigNumberUtils
}

export type FeeOptions = Record<GasPriceCoefficient, FeeOption>

/** The fee fields of a transaction: both maxima as decimal texts, or the coefficient of the legacy scheme. */
export type TxFeeFields =
  | { maxFeePerGas: string; maxPriorityFeePerGas: string; gasPriceCoef?: undefined }
  | { gasPriceCoef: number; maxFeePerGas?: undefined; maxPriorityFeePerGas?: undefined }

export type TxOptions = Record<GasPriceCoefficient, TxFeeFields>

export const forEachSpeed = <T>(make: (speed: GasPriceCoefficient) => T): Record<GasPriceCoefficient, T> => ({
  [GasPriceCoefficient.REGULAR]: make(GasPriceCoefficient.REGULAR),
  [GasPriceCoefficient.MEDIUM]: make(GasPriceCoefficient.MEDIUM),
  [GasPriceCoefficient.HIGH]: make(GasPriceCoefficient.HIGH),
})

/**
 * Amounts change in place when calculated with, and these are both shown and signed for: whoever forgets
 * to clone one gets an error, not a wrong fee.
 */
export function protect(options: FeeOptions): FeeOptions {
  for (const option of Object.values(options)) {
    for (const amount of Object.values(option)) Object.freeze(amount)
  }
  return options
}

/** Milliseconds between two readings of the fees while a transaction screen is open. */
export const FEE_REFRESH_INTERVAL = 10_000
