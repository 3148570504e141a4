/*
 * Turns a gas estimate into frozen fees for the three speeds, and gives the matching coefficients
 * for the transaction.
 */
import { BigNutils } from '@/utils/BigNutils'
import { type EstimateGasResult, GasUtils } from '../gas/GasUtils'
import { type FeeOptions, forEachSpeed, protect, type TxOptions } from './FeeOption'

/** Without an estimate every fee is 0. */
export function legacyFeeOptions(gas: EstimateGasResult | undefined): FeeOptions {
  const { gasFeeOptions } = GasUtils.getGasByCoefficient({ gas, selectedFeeOption: '' })
  // The clone keeps estimatedFee and maxFee from sharing one mutable amount; this scheme has no
  // separate tip.
  return protect(
    forEachSpeed(speed => ({
      estimatedFee: gasFeeOptions[speed].gasRaw,
      maxFee: gasFeeOptions[speed].gasRaw.clone(),
      priorityFee: BigNutils(0),
    })),
  )
}

export const legacyTxOptions: TxOptions = forEachSpeed(speed => ({ gasPriceCoef: speed }))
