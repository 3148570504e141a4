/*
 * Reads fee data from the node at an interval, cached by genesis id, and derives the shown fees,
 * the transaction fields and the trend flags from that one reading.
 */
import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useMorvekClient } from '@/chain/node/useMorvekClient'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { BigNutils } from '@/utils/BigNutils'
import type { EstimateGasResult } from '../gas/GasUtils'
import { FEE_REFRESH_INTERVAL } from './FeeOption'
import {
  calculateFeeHistory,
  forWholeTransaction,
  getFees,
  isBaseFeeRampingUp,
  isSpeedChangeUseful,
  pelagonTxOptions,
} from './pelagonFees'

/** Fees of the dynamic scheme, read again while a screen uses them. */
export function usePelagonFees({ isPelagon, gas }: { isPelagon: boolean; gas?: EstimateGasResult }) {
  const client = useMorvekClient()
  const genesisId = useAppSelector(selectSelectedNetwork).genesis.id
  const { data, isFetching, isFetched, dataUpdatedAt } = useQuery({
    queryKey: ['PelagonFees', genesisId],
    queryFn: () => getFees(client),
    enabled: isPelagon,
    refetchInterval: FEE_REFRESH_INTERVAL,
    staleTime: FEE_REFRESH_INTERVAL,
  })
  // Until there is an estimate the limit is 0, so the options hold zero fees while the transaction
  // fields are already usable.
  const limit = gas?.gas ?? 0
  const fees = useMemo(() => {
    // These stay prices per unit of gas: forWholeTransaction multiplies clones, so
    // pelagonTxOptions still reads unmultiplied values.
    const perGas = data && calculateFeeHistory(data.feeHistory, data.maxPriorityFee)
    return {
      options: perGas && forWholeTransaction(perGas, limit),
      txOptions: perGas && pelagonTxOptions(perGas),
      maxPriorityFee: BigNutils(data?.maxPriorityFee),
      isBaseFeeRampingUp: data !== undefined && isBaseFeeRampingUp(data.feeHistory),
      speedChangeEnabled: data !== undefined && isSpeedChangeUseful(data.feeHistory),
    }
  }, [data, limit])
  // A failed first attempt also counts as fetched, so later refreshes set just isLoading.
  return { ...fees, isLoading: isFetching, dataUpdatedAt, isFirstTimeLoading: isFetching && !isFetched }
}
