import { useIsFocused } from '@react-navigation/native'
import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { hasIndexer } from '@/chain/indexer'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectAllActivitiesByAccountAddressAndNetwork } from '@/store/selectors/activitySelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { selectAllTokens } from '@/store/selectors/tokenSelectors'
import type { Activity } from '@/types'
import type { HistoryFilter } from './filters'
import { getHistoryQueryKey, historyQuery } from './historyQuery'
import { isPoison } from './isPoison'
import { mergeActivities } from './mergeActivities'

const NONE: readonly Activity[] = []

/** What the selected account did on the selected network, from the indexer and from the wallet's records. */
export function useAccountActivities(filter: HistoryFilter) {
  const isFocused = useIsFocused()
  const queryClient = useQueryClient()
  const { address } = useAppSelector(selectSelectedAccount)
  const network = useAppSelector(selectSelectedNetwork)
  const local = useAppSelector(selectAllActivitiesByAccountAddressAndNetwork)
  const tokens = useAppSelector(selectAllTokens)
  const isUnwanted = useMemo(() => {
    const known = new Set(tokens.map(token => token.address.toLowerCase()))
    return (activity: Activity) => isPoison(activity, address => known.has(address.toLowerCase()))
  }, [tokens])
  const [isRefreshing, setIsRefreshing] = useState(false)

  const isIndexed = hasIndexer(network) && filter.value.length > 0
  const { data, isError, isPaused, isFetching, errorUpdateCount, hasNextPage, ...query } = useInfiniteQuery({
    ...historyQuery(filter, address, network),
    enabled: isFocused && isIndexed,
  })
  const { fetchNextPage, refetch, isFetchingNextPage, isFetchNextPageError } = query

  // Only the first try hides the wallet's own records: they stay in sight while the user tries again.
  const isFirstTry = isIndexed && isFetching && !data && errorUpdateCount === 0
  const hasFailed = isIndexed && (isError || isPaused) && !isFetchNextPageError
  const activities = useMemo(() => {
    if (isFirstTry) return NONE
    const indexed = data?.pages.flatMap(page => page.activities)
    const merged = mergeActivities({ filter, indexed, hasMore: hasNextPage, hasFailed, local })
    return merged.some(isUnwanted) ? merged.filter(activity => !isUnwanted(activity)) : merged
  }, [isFirstTry, data, filter, hasNextPage, hasFailed, local, isUnwanted])

  // The list asks for more when its end comes into sight, which a page without a row doesn't move.
  const isLastEmpty = data?.pages.at(-1)?.activities.every(isUnwanted) ?? false
  const mustGoOn = isFocused && isLastEmpty && hasNextPage && !isFetching && !isError && !isPaused
  useEffect(() => {
    if (mustGoOn) void fetchNextPage({ cancelRefetch: false })
  }, [mustGoOn, fetchNextPage])

  const fetchActivities = useCallback(async () => {
    if (!hasNextPage || isFetchingNextPage) return
    // Asked for during a refresh, the page would be lost in it.
    if (isFetching) await refetch({ cancelRefetch: false })
    await fetchNextPage({ cancelRefetch: false })
  }, [hasNextPage, isFetchingNextPage, isFetching, refetch, fetchNextPage])

  const refreshActivities = useCallback(async () => {
    setIsRefreshing(true)
    try {
      const queryKey = getHistoryQueryKey(filter, address, network)
      await queryClient.invalidateQueries({ queryKey, refetchType: 'all' })
    } finally {
      setIsRefreshing(false)
    }
  }, [queryClient, filter, address, network])

  return {
    activities,
    isFetching,
    isRefreshing,
    fetchActivities,
    refreshActivities,
    /** The list may lack the newest entries. */
    hasFailed,
    /** The list may lack older entries. */
    hasNextPageFailed: isFetchNextPageError,
  }
}
