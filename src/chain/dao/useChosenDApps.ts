/*
 * Joins the store's featured dApps with live data from the DAO to give two lists, trending and
 * new. The trending list needs three queries in sequence and counts as loading while any of them
 * loads. Until data arrives, both hooks work with empty input and return empty lists.
 */
import { useMemo } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectFeaturedDapps } from '@/store/selectors/discoverySelectors'
import { useCurrentAllocationsRoundId, useRoundXApps, useXAppsShares } from './allocationRounds'
import { newDapps, trendingDapps } from './chooseDapps'
import { useMossbayDaoActiveDapps } from './useMossbayDaoDapps'

/** By their share in the DAO's current round. */
export function useTrendingDApps() {
  const featured = useAppSelector(selectFeaturedDapps)
  const round = useCurrentAllocationsRoundId()
  const apps = useRoundXApps(round.data)
  // Keeps the same array until the answer changes, so that renders in between do not map the apps
  // again.
  const appIds = useMemo(() => (apps.data ?? []).map(({ id }) => id), [apps.data])
  const shares = useXAppsShares(appIds, round.data)
  return {
    isLoading: round.isLoading || apps.isLoading || shares.isLoading,
    trendingDapps: useMemo(() => trendingDapps(featured, shares.data ?? []), [featured, shares.data]),
  }
}

export function useNewDApps() {
  const featured = useAppSelector(selectFeaturedDapps)
  // `isAwaited` replaces `isLoading`, which placeholder data would keep false during the first
  // fetch.
  const { data, isAwaited } = useMossbayDaoActiveDapps()
  return {
    isLoading: isAwaited,
    newDapps: useMemo(() => newDapps(featured, data ?? [], Date.now()), [featured, data]),
  }
}
