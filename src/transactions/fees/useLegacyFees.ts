/*
 * Derives legacy fees from the gas estimate without any request of its own, so both loading flags
 * stay false.
 */
import { useMemo } from 'react'
import type { EstimateGasResult } from '../gas/GasUtils'
import { legacyFeeOptions, legacyTxOptions } from './legacyFees'

export function useLegacyFees({ gas }: { gas?: EstimateGasResult }) {
  const options = useMemo(() => legacyFeeOptions(gas), [gas])
  return { options, txOptions: legacyTxOptions, isLoading: false, isFirstTimeLoading: false }
}
