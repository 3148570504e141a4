/*
 * Chooses between the two fee schemes and returns the fees of the chosen speed along with those of
 * the others.
 */
import type { GasPriceCoefficient } from '@/types'
import type { EstimateGasResult } from '../gas/GasUtils'
import { useLegacyFees } from './useLegacyFees'
import { usePelagonFees } from './usePelagonFees'

interface Options {
  gas?: EstimateGasResult
  /** The chosen speed. */
  coefficient: GasPriceCoefficient
  isPelagon: boolean
}

/** Fees in ZEMT. Legacy ones stand in until the first dynamic ones arrive: the chain takes both. */
export function useTransactionFees({ gas, coefficient, isPelagon }: Options) {
  // Both hooks run on every render, as React requires; isPelagon merely switches the query off.
  const dynamic = usePelagonFees({ isPelagon, gas })
  const legacy = useLegacyFees({ gas })
  // Options and transaction fields become defined with the same reading, so the fees shown and the
  // fields sent belong to one scheme.
  const options = (isPelagon && dynamic.options) || legacy.options
  const txOptions = (isPelagon && dynamic.txOptions) || legacy.txOptions
  const { estimatedFee, maxFee } = options[coefficient]
  return {
    estimatedFee,
    maxFee,
    options,
    txOptions,
    isLoading: dynamic.isLoading,
    isFirstTimeLoading: dynamic.isFirstTimeLoading,
    dataUpdatedAt: dynamic.dataUpdatedAt || Date.now(),
    maxPriorityFee: dynamic.maxPriorityFee,
    isBaseFeeRampingUp: isPelagon && dynamic.isBaseFeeRampingUp,
    speedChangeEnabled: dynamic.speedChangeEnabled,
  }
}
