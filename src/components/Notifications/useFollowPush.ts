/*
 * Ties the store to the push service through four effects: the first copies the remote flag into
 * the store, the second sets the service up with the ids of the DAO's apps, the third syncs the
 * app tags, and the last listens for events. The last three go by the flag as the store holds it,
 * so a change of the remote one reaches them by way of the first. Changes of permission and opt-in
 * come back as dispatched updates, whereas taps go to the caller's handler.
 */
import { useEffect, useMemo } from 'react'
import { useMossbayDaoDapps } from '@/chain/dao/useMossbayDaoDapps'
import { useFeatureFlags } from '@/chain/featureFlags/FeatureFlagsProvider'
import { useLatest } from '@/design/hooks/useLatest'
import type { PushTap } from '@/platform/push'
import { useAppState } from '@/platform/useAppState'
import { initNotifications, syncDAppTags } from '@/store/actions/notificationActions'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { startPush } from '@/store/pushService'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import {
  selectDappNotifications,
  selectDappVisitCounter,
  selectNotificationFeautureEnabled,
  selectRemovedNotificationTags,
} from '@/store/selectors/preferenceSelectors'
import {
  updateNotificationFeatureFlag,
  updateNotificationOptedIn,
  updateNotificationPermission,
} from '@/store/slices/notificationSlice'
import { AppStateType, ERROR_EVENTS, NETWORK_TYPE } from '@/types'
import { debug } from '@/utils/logger'

/** Keeps the state and the push service in step. Without the remote flag it leaves the service alone. */
export function useFollowPush(onTap: (tap: PushTap) => void): void {
  const dispatch = useAppDispatch()
  const isOffered = useFeatureFlags().pushNotificationFeature.enabled
  const isOn = useAppSelector(selectNotificationFeautureEnabled)
  const removedTags = useAppSelector(selectRemovedNotificationTags)
  const wantsAppNews = useAppSelector(selectDappNotifications)
  const visits = useAppSelector(selectDappVisitCounter)
  const isMainNetwork = useAppSelector(selectSelectedNetwork).type === NETWORK_TYPE.MAIN
  const { currentState } = useAppState()
  const { data: dapps } = useMossbayDaoDapps(isOn)
  // Empty until the apps have loaded, so the setup may run first without ids and again once they
  // arrive. Without the memo a new array at each render would restart it every time.
  const dappIds = useMemo(() => (dapps ?? []).map(({ id }) => id), [dapps])
  const latestOnTap = useLatest(onTap)

  useEffect(() => {
    dispatch(updateNotificationFeatureFlag(isOffered))
  }, [dispatch, isOffered])

  // biome-ignore lint/correctness/useExhaustiveDependencies: what the user wants is read from the state
  useEffect(() => {
    if (!isOn) return
    // React runs the cleanup before the next effect, so a run with outdated ids or preferences is
    // told to stop before its successor starts.
    const run = new AbortController()
    void dispatch(initNotifications(dappIds, run.signal))
    return () => run.abort()
  }, [dispatch, isOn, dappIds, removedTags, wantsAppNews])

  // biome-ignore lint/correctness/useExhaustiveDependencies: as above
  useEffect(() => {
    // `currentState` is a dependency, so coming back to the foreground syncs again; `visits` and
    // `removedTags` are listed only to set it off.
    if (isOn && isMainNetwork && currentState === AppStateType.ACTIVE) void dispatch(syncDAppTags())
  }, [dispatch, isOn, isMainNetwork, currentState, visits, removedTags])

  useEffect(() => {
    if (!isOn) return
    // An empty array means nothing to stop yet, undefined means cleaned up. `startPush` answers
    // later: if the cleanup has run by then, subscribing would leave listeners that nobody stops.
    let stops: (() => void)[] | undefined = []
    startPush().then(
      push => {
        // Stopped before it began.
        if (!stops) return
        stops = [
          push.followTaps(tap => latestOnTap.current(tap)),
          push.onPermissionChange(isGranted => dispatch(updateNotificationPermission(isGranted))),
          push.onOptedInChange(optedIn => dispatch(updateNotificationOptedIn(optedIn))),
        ]
      },
      cause => debug(ERROR_EVENTS.ONE_SIGNAL, 'No push events', cause),
    )
    return () => {
      for (const stop of stops ?? []) stop()
      stops = undefined
    }
  }, [dispatch, isOn, latestOnTap])
}
