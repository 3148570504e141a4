import { useQuery } from '@tanstack/react-query'
import { useMemo } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { toFeeTokens } from './delegatorFees'
import { getGenericDelegatorCoins, isValidGenericDelegatorNetwork } from './genericDelegator'

/** Symbols of the tokens that fees can be paid in; ZEMT alone until the service has answered. */
export function useGenericDelegationTokens() {
  const { type: networkType } = useAppSelector(selectSelectedNetwork)
  const { data, isFetching } = useQuery({
    queryKey: ['DelegationCoins', networkType],
    queryFn: () => getGenericDelegatorCoins({ networkType }),
    enabled: isValidGenericDelegatorNetwork(networkType),
    // Once for each screen: a later failure would take back what the user has chosen since.
    staleTime: 0,
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  })
  return { tokens: useMemo(() => toFeeTokens(data), [data]), isLoading: isFetching }
}
