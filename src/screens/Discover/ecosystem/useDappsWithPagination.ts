import { useInfiniteQuery } from '@tanstack/react-query'
import { useCallback, useMemo } from 'react'
import { useMossbayDaoActiveDapps } from '@/chain/dao/useMossbayDaoDapps'
import { useAppSelector } from '@/store/hooks'
import { selectFeaturedDapps } from '@/store/selectors/discoverySelectors'
import type { DiscoveryDApp } from '@/types'
import { DAppType, filterDapps } from './filterDapps'
import { type DAppsSort, sortAppHubDapps } from './sortAppHubDapps'

const PAGE_SIZE = 10
/** A page that came at once would move the list under the finger. */
const PAGE_MS = 500

function withoutRepeated(dapps: readonly DiscoveryDApp[]): DiscoveryDApp[] {
  const known = new Set<string>()
  return dapps.filter(({ href }) => !known.has(href) && known.add(href))
}

interface Choice {
  sort: DAppsSort
  filter: DAppType
  /** There is no answer of the catalogue yet. */
  isCatalogueLoading: boolean
}

/** The catalogue, page by page. Only the number of pages is kept, so that those on view follow the catalogue. */
export function useDappsWithPagination({ sort, filter, isCatalogueLoading }: Choice) {
  const featured = useAppSelector(selectFeaturedDapps)
  const { data: daoApps, isAwaited } = useMossbayDaoActiveDapps()
  const dapps = useMemo(
    () => withoutRepeated(filterDapps(featured, filter, daoApps ?? []).sort(sortAppHubDapps(sort))),
    [featured, filter, daoApps, sort],
  )
  const { data, isFetching, fetchNextPage } = useInfiniteQuery({
    queryKey: ['USE_DAPPS_WITH_PAGINATION', sort, filter],
    queryFn: async ({ pageParam }) => {
      await new Promise(resolve => setTimeout(resolve, PAGE_MS))
      return pageParam
    },
    initialPageParam: 1,
    getNextPageParam: last => last + 1,
    enabled: dapps.length > 0,
    staleTime: Number.POSITIVE_INFINITY,
    // Nothing is asked over the network.
    networkMode: 'always',
  })
  const shown = (data?.pages.length ?? 0) * PAGE_SIZE
  const hasMore = dapps.length > shown
  const isDaoLoading = filter === DAppType.SUSTAINABILTY && isAwaited
  return {
    data: useMemo(() => dapps.slice(0, shown), [dapps, shown]),
    isLoading: dapps.length > 0 ? isFetching : isCatalogueLoading || isDaoLoading,
    fetchNextPage: useCallback(() => {
      if (hasMore && !isFetching) void fetchNextPage()
    }, [hasMore, isFetching, fetchNextPage]),
  }
}
