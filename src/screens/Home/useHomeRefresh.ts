import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffectEvent, useState } from 'react'
import { queryClient } from '@/chain/queryClient'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { getProxentaBalanceQueryKey } from './proxentaBalance'
import { useTokenBalances } from './useTokenBalances'

const LONGEST_PULL = 30_000

/** Refreshes at every visit, and when the user asks for it. */
export function useHomeRefresh() {
  const { address } = useAppSelector(selectSelectedAccount)
  const { updateBalances, updateSuggested, hasFailed } = useTokenBalances()
  const [refreshing, setRefreshing] = useState(false)

  const onFocus = useEffectEvent(() => {
    queryClient.invalidateQueries({ queryKey: getProxentaBalanceQueryKey(address), refetchType: 'all' })
    updateBalances().catch(cause => warn(ERROR_EVENTS.TOKENS, 'Balances not refreshed', cause))
    // Finds tokens that have arrived meanwhile.
    updateSuggested()
  })
  useFocusEffect(useCallback(() => onFocus(), []))

  const refresh = useCallback(async () => {
    setRefreshing(true)
    let timer: ReturnType<typeof setTimeout> | undefined
    // A chain client without a first block keeps its readers waiting.
    const limit = new Promise<void>(resolve => {
      timer = setTimeout(resolve, LONGEST_PULL)
    })
    try {
      await Promise.race([updateBalances().then(updateSuggested), limit])
    } catch (cause) {
      warn(ERROR_EVENTS.TOKENS, 'Balances not refreshed', cause)
    } finally {
      clearTimeout(timer)
      setRefreshing(false)
    }
  }, [updateBalances, updateSuggested])

  return { refresh, refreshing, hasFailed }
}
