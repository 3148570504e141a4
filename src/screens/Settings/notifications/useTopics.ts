/*
 * Reads the user's notification tags, keeps them for display and changes them on request. Single
 * topics are tags added or removed at the push service, after which `refresh` reads them anew. App
 * news are a preference in the store, with one tag per app behind it. Turning on a topic or the
 * app news first passes the limit check; turning off doesn't.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { useStore } from 'react-redux'
import { useNotifications } from '@/components/Notifications/NotificationsContext'
import { useI18nContext } from '@/i18n'
import { showErrorToast, showWarningToast } from '@/platform/toast'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import {
  selectDappNotifications,
  selectDappVisitCounter,
  selectRemovedNotificationTags,
} from '@/store/selectors/preferenceSelectors'
import { setDappNotifications } from '@/store/slices/notificationSlice'
import { removeRemovedNotificationTag } from '@/store/slices/userPreferencesSlice'
import type { RootState } from '@/store/types'
import { ERROR_EVENTS } from '@/types'
import { debug } from '@/utils/logger'
import { isAppTag, isLimitReached, type Tags } from './subscriptions'

/** The topics that the user follows, as the push service has them. They are read while they are on view. */
export function useTopics(isShown: boolean) {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const { getState } = useStore<RootState>()
  const { getTags, addTag, removeTag, removeDAppTag } = useNotifications()
  const wantsAppNews = useAppSelector(selectDappNotifications)
  const [tags, setTags] = useState<Tags>({})
  // Number of the newest read; an answer to an older one is dropped. If reads 1 and 2 are under
  // way and 2 answers first, the late answer to 1 no longer matches and can't overwrite the newer
  // tags.
  const latest = useRef(0)

  const refresh = useCallback(async () => {
    const request = ++latest.current
    try {
      const read = await getTags()
      if (request === latest.current) setTags(read)
    } catch (cause) {
      // The tags of the last good read stay, so the switches keep their state.
      debug(ERROR_EVENTS.ONE_SIGNAL, 'Tags not read', cause)
    }
  }, [getTags])

  useFocusEffect(
    useCallback(() => {
      // Runs on each focus, and again if `isShown` changes while the screen is in focus.
      if (isShown) void refresh()
    }, [isShown, refresh]),
  )

  // Memoized because `NotificationScreen` lists it as a dependency of an effect.
  const showLoadError = useCallback(
    () =>
      showErrorToast({
        text1: LL.PUSH_NOTIFICATIONS_PREFERENCES_GENERIC_ERROR_TITLE(),
        text2: LL.PUSH_NOTIFICATIONS_PREFERENCES_GENERIC_ERROR_DESC(),
      }),
    [LL],
  )
  // True means that the limit is reached and the user has been told, so the caller must stop.
  const refuseBeyondLimit = () => {
    if (!isLimitReached(tags)) return false
    showWarningToast({
      text1: LL.PUSH_NOTIFICATIONS_SUBSCRIPTION_LIMIT_REACHED_TITLE(),
      text2: LL.PUSH_NOTIFICATIONS_SUBSCRIPTION_LIMIT_REACHED_DESC(),
    })
    return true
  }

  const switchTopic = (key: string, isWanted: boolean) => {
    if (!isWanted) removeTag(key)
    else if (refuseBeyondLimit()) return
    else addTag(key, 'true')
    void refresh()
  }

  // Reads the tags afresh, since the ones on display may be older than what the push service holds
  // now.
  const stopAppNews = async () => {
    let held: Tags
    try {
      held = await getTags()
    } catch {
      // Nothing has been changed yet at this point: the preference stays on, and the user can try
      // again.
      showLoadError()
      return
    }
    // First: nothing adds a tag from here on.
    dispatch(setDappNotifications(false))
    // A tag that was added since the reading has its app among the counted ones.
    const apps = new Set([...Object.keys(held), ...Object.keys(selectDappVisitCounter(getState()))])
    // The set joins both sources without duplicates. `isAppTag` is what spares the other topics,
    // because `held` contains those tags too.
    for (const key of apps) if (isAppTag(key)) removeDAppTag(key)
    await refresh()
  }

  const switchAppNews = () => {
    if (wantsAppNews) return void stopAppNews()
    if (refuseBeyondLimit()) return
    // Clears the recorded removals of apps, but not those of other topics. `filter` makes a new
    // array, so the loop isn't disturbed by the dispatches within it.
    for (const key of selectRemovedNotificationTags(getState()).filter(isAppTag)) {
      dispatch(removeRemovedNotificationTag(key))
    }
    // The tags follow by themselves once the list of apps is there.
    dispatch(setDappNotifications(true))
    void refresh()
  }

  return { hasTopic: (key: string) => !!tags[key], wantsAppNews, switchTopic, switchAppNews, showLoadError }
}
