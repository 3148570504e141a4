/*
 * Gathers the notification state and the functions that act on it into one context value for the
 * tree below. The state is read from the store through three selectors; most functions dispatch an
 * action, while reading and clearing all tags go straight to the push service. Rendering it also
 * runs `useFollowPush`, so the service is followed just as long as this provider is mounted.
 */
import { type ReactNode, useMemo } from 'react'
import type { PushTap } from '@/platform/push'
import {
  addDAppTag,
  addTag,
  increaseDappCounter,
  optIn,
  optOut,
  removeDAppTag,
  removeTag,
  requestPermission,
} from '@/store/actions/notificationActions'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { getTags, removeAllTags } from '@/store/pushService'
import {
  selectNotificationFeautureEnabled,
  selectNotificationOptedIn,
  selectNotificationPermissionEnabled,
} from '@/store/selectors/preferenceSelectors'
import { NotificationsContext } from './NotificationsContext'
import { useFollowPush } from './useFollowPush'

type Props = { onTap: (tap: PushTap) => void; children: ReactNode }

/** The way to the push service. It stands while the wallet is open; taps wait for that. */
export function NotificationsProvider({ onTap, children }: Props) {
  const dispatch = useAppDispatch()
  const featureEnabled = useAppSelector(selectNotificationFeautureEnabled)
  const isUserOptedIn = useAppSelector(selectNotificationOptedIn)
  const isNotificationPermissionEnabled = useAppSelector(selectNotificationPermissionEnabled)
  useFollowPush(onTap)

  // Kept apart from the state: as long as `dispatch` stays the same these functions do too, and a
  // consumer's effect that depends on one of them doesn't run again when, say, the permission
  // changes.
  const operations = useMemo(
    () => ({
      optIn: () => dispatch(optIn()),
      optOut: () => dispatch(optOut()),
      // `void` drops what the dispatch returns, so callers get nothing to wait for.
      requestNotficationPermission: () => void dispatch(requestPermission()),
      increaseDappCounter: (dappId: string) => dispatch(increaseDappCounter(dappId)),
      addTag: (key: string, value: string) => dispatch(addTag(key, value)),
      removeTag: (key: string) => dispatch(removeTag(key)),
      getTags,
      removeAllTags,
      addDAppTag: (dappId: string) => dispatch(addDAppTag(dappId)),
      removeDAppTag: (dappId: string) => dispatch(removeDAppTag(dappId)),
    }),
    [dispatch],
  )
  // A new object only when one of its parts changes; a fresh one at each render would make every
  // consumer render along with this provider.
  const value = useMemo(
    () => ({ ...operations, featureEnabled, isUserOptedIn, isNotificationPermissionEnabled }),
    [operations, featureEnabled, isUserOptedIn, isNotificationPermissionEnabled],
  )
  return <NotificationsContext value={value}>{children}</NotificationsContext>
}
