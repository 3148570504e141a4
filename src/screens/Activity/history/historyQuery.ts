/*
 * Describes the paged query for an account's history, which TanStack Query runs and caches. Pages
 * are fetched by number from 0, their events become activities, and the last page's `hasNext`
 * decides whether another number follows. The key is built apart, so that a refresh can address
 * the same cache entry.
 */
import { infiniteQueryOptions } from '@tanstack/react-query'
import { createActivityFromIndexedHistoryEvent } from '@/chain/activities/createActivityFromIndexedHistoryEvent'
import { fetchIndexedHistoryEvent } from '@/chain/activities/historyApi'
import type { Activity, Network } from '@/types'
import type { HistoryFilter } from './filters'

export interface HistoryPage {
  activities: Activity[]
  hasNext: boolean
}

/**
 * In milliseconds: a list leaves the cache two minutes after its last use.
 */
const KEPT_UNUSED = 120_000

/**
 * The address is in lower case, so that two spellings of one account share an entry.
 */
export const getHistoryQueryKey = ({ type }: HistoryFilter, address: string, network: Network) => [
  'accountActivities',
  type,
  address.toLowerCase(),
  network.genesis.id,
]

/** Events are turned into activities once, when their page comes: lists of thousands keep their rows. */
export const historyQuery = (filter: HistoryFilter, address: string, network: Network) =>
  infiniteQueryOptions({
    queryKey: getHistoryQueryKey(filter, address, network),
    queryFn: async ({ pageParam }): Promise<HistoryPage> => {
      const { data, pagination } = await fetchIndexedHistoryEvent(address, pageParam, network, filter.value)
      // An event that yields no activity adds no row, so a page can be short or empty while more
      // follow.
      const activities = data.flatMap(
        event => createActivityFromIndexedHistoryEvent(event, address, network) ?? [],
      )
      return { activities, hasNext: pagination.hasNext }
    },
    initialPageParam: 0,
    // Pages count from 0, so with 2 loaded the next one is number 2.
    getNextPageParam: ({ hasNext }, pages) => (hasNext ? pages.length : undefined),
    gcTime: KEPT_UNUSED,
  })
