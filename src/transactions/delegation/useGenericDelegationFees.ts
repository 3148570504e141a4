/*
 * Keeps a fee quote for the given clauses up to date and turns it into fee options by token. One
 * reply prices several tokens and speeds, so token and isPelagon only select from it and don't
 * cause another request.
 */
import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import type { Clause } from '@/types'
import { FEE_REFRESH_INTERVAL } from '../fees/FeeOption'
import { toDelegatorFeeOptions } from './delegatorFees'
import { estimateGenericDelegatorFees, isValidGenericDelegatorNetwork } from './genericDelegator'

interface Options {
  clauses: readonly Clause[]
  signer: string
  /** Symbol of the fee token. */
  token: string
  isPelagon: boolean
}

/** What the transaction costs in tokens other than ZEMT. */
export function useGenericDelegationFees({ clauses, signer, token, isPelagon }: Options) {
  const { type: networkType, genesis } = useAppSelector(selectSelectedNetwork)
  const { data, isFetching, isFetched } = useQuery({
    queryKey: ['GenericDelegatorEstimate', genesis.id, clauses, signer],
    queryFn: () => estimateGenericDelegatorFees({ networkType, clauses, signer }),
    enabled: isValidGenericDelegatorNetwork(networkType),
    refetchInterval: FEE_REFRESH_INTERVAL,
    staleTime: FEE_REFRESH_INTERVAL,
    // A quote of another chain says nothing about this one.
    placeholderData: (previous, query) => (query?.queryKey[1] === genesis.id ? previous : undefined),
  })
  // Stays undefined until there is a quote. Even then the options of a single token can be
  // undefined, as for ZEMT, which is never priced here.
  const allOptions = useMemo(() => data && toDelegatorFeeOptions(data, isPelagon), [data, isPelagon])
  return {
    isLoading: isFetching,
    options: allOptions?.[token],
    allOptions,
    isFirstTimeLoading: isFetching && !isFetched && !data,
  }
}
