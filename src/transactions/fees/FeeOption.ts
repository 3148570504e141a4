import { GasPriceCoefficient } from '@/types'
import type { BigNumberUtils } from '@/utils/BigNutils'

/**
 * What one speed costs, in base units of the fee token. The amounts change in place when calculated
 * with: `clone()` them first.
 */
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

/** Milliseconds between two readings of the fees while a transaction screen is open. */
export const FEE_REFRESH_INTERVAL = 10_000
