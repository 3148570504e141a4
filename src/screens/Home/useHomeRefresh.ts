/*
 * Connects the balance updates of `useTokenBalances` to the screen: a visit starts them silently,
 * a pull shows that they are running. `asked` remembers for which network and account the user
 * pulled, and `refreshing` follows from comparing it with the current subject. The store's loading
 * flag mirrors `refreshing` for other components.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { queryClient } from '@/chain/queryClient'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { setIsTokensOwnedLoading } from '@/store/slices/cacheSlice'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { getProxentaBalanceQueryKey } from './proxentaBalance'
import { useTokenBalances } from './useTokenBalances'

/**
 * In milliseconds.
 */
const LONGEST_PULL = 30_000

/** Refreshes at every visit, and when the user asks for it. */
export function useHomeRefresh() {
  const { address } = useAppSelector(selectSelectedAccount)
  const dispatch = useAppDispatch()
  const { updateBalances, updateSuggested, subject, hasFailed, isSearching } = useTokenBalances()
  // Another account, or another chain, doesn't wait for what was asked for this one.
  const [asked, setAsked] = useState<string>()
  const refreshing = asked === subject
  // The cleanup lowers the flag both when the refresh ends and when Home unmounts halfway, so it
  // can't stay raised.
  useEffect(() => {
    if (!refreshing) return undefined
    dispatch(setIsTokensOwnedLoading(true))
    return () => {
      dispatch(setIsTokensOwnedLoading(false))
    }
  }, [dispatch, refreshing])

  const onFocus = useEffectEvent(() => {
    queryClient.invalidateQueries({ queryKey: getProxentaBalanceQueryKey(address), refetchType: 'all' })
    // Nobody awaits a visit's update, so its error is caught here; the screen learns of it through
    // `hasFailed`.
    updateBalances().catch(cause => warn(ERROR_EVENTS.TOKENS, 'Balances not refreshed', cause))
    // Finds tokens that have arrived meanwhile.
    updateSuggested()
  })
  useFocusEffect(useCallback(() => onFocus(), []))

  const refresh = useCallback(async () => {
    setAsked(subject)
    let timer: ReturnType<typeof setTimeout> | undefined
    // A chain client without a first block keeps its readers waiting.
    const limit = new Promise<void>(resolve => {
      timer = setTimeout(resolve, LONGEST_PULL)
    })
    try {
      // Suggestions are asked for only once the balances have succeeded. Reaching the limit ends
      // the waiting, not the work, which may still finish later.
      await Promise.race([updateBalances().then(updateSuggested), limit])
    } catch (cause) {
      warn(ERROR_EVENTS.TOKENS, 'Balances not refreshed', cause)
    } finally {
      clearTimeout(timer)
      // Clears only its own request. If the user has since pulled for another account, `asked`
      // names that one and stays.
      setAsked(current => (current === subject ? undefined : current))
    }
  }, [updateBalances, updateSuggested, subject])

  return { refresh, refreshing, hasFailed, isSearching }
}
