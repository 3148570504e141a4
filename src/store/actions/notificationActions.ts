/*
 * Keeps the tags of the push service in step with the user's choices in the store.
 * initNotifications starts the service, copies its opt-in and permission into the store and sets
 * missing tags. Later increaseDappCounter counts visits, and syncDAppTags turns enough of them
 * into tags. Removed tags are remembered in the store, and the automatic paths look there before
 * they set one.
 */
import { oskaneNewsAndUpdates } from '@/constants/ecosystem'
import { ERROR_EVENTS, NETWORK_TYPE } from '@/types'
import { debug, error } from '@/utils/logger'
import { getTags, startPush, tellPush } from '../pushService'
import { selectSelectedNetwork } from '../selectors/networkSelectors'
import {
  selectDappNotifications,
  selectDappVisitCounter,
  selectNotificationFeautureEnabled,
  selectNotificationPermissionEnabled,
  selectRemovedNotificationTags,
} from '../selectors/preferenceSelectors'
import {
  FOLLOWED_AT_VISIT,
  increaseDappVisitCounter,
  removeDappVisitCounter,
  setDappVisitCounter,
  updateNotificationOptedIn,
  updateNotificationPermission,
} from '../slices/notificationSlice'
import { addRemovedNotificationTag, removeRemovedNotificationTag } from '../slices/userPreferencesSlice'
import type { AppThunk, RootState } from '../types'

/**
 * Marks log entries; it has nothing to do with the tags of the push service.
 */
const TAG = ERROR_EVENTS.ONE_SIGNAL
const SET = 'true'

const isRemoved = (state: RootState, key: string) => selectRemovedNotificationTags(state).includes(key)
/**
 * Two conditions: app news are on as a whole, and this app wasn't removed by the user.
 */
const isAppWanted = (state: RootState, dappId: string) =>
  selectDappNotifications(state) && !isRemoved(state, dappId)

export const optIn = (): AppThunk => dispatch => {
  tellPush(push => push.optIn())
  dispatch(updateNotificationOptedIn(true))
}

export const optOut = (): AppThunk => dispatch => {
  tellPush(push => push.optOut())
  dispatch(updateNotificationOptedIn(false))
}

/** Shows the permission as granted until the system has answered. */
export const requestPermission = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(updateNotificationPermission(!selectNotificationPermissionEnabled(getState())))
  const answer = startPush().then(push => push.requestPermission())
  // A start that fails and a request that fails both count as a refusal, so the promise doesn't
  // reject because of them.
  dispatch(updateNotificationPermission(await answer.catch(() => false)))
}

export const addTag =
  (key: string, value: string): AppThunk =>
  dispatch => {
    tellPush(push => push.addTag(key, value))
    // Without this the tag would still be listed as removed, and the next start would not set it
    // again.
    dispatch(removeRemovedNotificationTag(key))
  }

export const removeTag =
  (key: string): AppThunk =>
  dispatch => {
    tellPush(push => push.removeTags([key]))
    dispatch(addRemovedNotificationTag(key))
  }

export const addDAppTag =
  (dappId: string): AppThunk =>
  dispatch => {
    dispatch(addTag(dappId, SET))
    // Puts the counter where visits would have brought it, so that syncDAppTags finds tag and
    // count in agreement.
    dispatch(setDappVisitCounter({ dappId, counter: FOLLOWED_AT_VISIT }))
  }

export const removeDAppTag =
  (dappId: string): AppThunk =>
  dispatch => {
    dispatch(removeTag(dappId))
    // The visits start from nothing again, but new ones don't bring the tag back: the app stays on
    // the removed list until addTag takes it off.
    dispatch(removeDappVisitCounter({ dappId }))
  }

export const increaseDappCounter =
  (dappId: string): AppThunk =>
  (dispatch, getState) => {
    const isMain = selectSelectedNetwork(getState()).type === NETWORK_TYPE.MAIN
    // An empty id, a visit on another network or a disabled feature leaves the counter as it is.
    if (dappId && isMain && selectNotificationFeautureEnabled(getState())) {
      dispatch(increaseDappVisitCounter({ dappId }))
    }
  }

/** The user may have changed their mind while the tags were read: each write looks again. */
const addMissingDAppTags =
  (dappIds: readonly string[], signal: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Spares a request to the service when there is nothing to add.
    if (dappIds.length === 0) return
    const tags = await getTags()
    for (const dappId of dappIds) {
      if (!tags[dappId] && !signal.aborted && isAppWanted(getState(), dappId)) dispatch(addDAppTag(dappId))
    }
  }

/** Takes over what the service knows, and sets the tags that a user has unless they removed them. */
export const initNotifications =
  (dappIds: readonly string[], signal: AbortSignal): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const push = await startPush()
      // A failed answer counts as not opted in and the start goes on; only a failure of startPush
      // itself ends it below.
      const optedIn = await push.getOptedIn().catch(() => false)
      // Checked after each answer, so that a start which was aborted meanwhile writes nothing more
      // to the store.
      if (signal.aborted) return
      dispatch(updateNotificationOptedIn(optedIn))
      const isPermitted = await push.getPermission().catch(() => false)
      if (signal.aborted) return
      dispatch(updateNotificationPermission(isPermitted))
    } catch (cause) {
      error(TAG, 'Push notifications did not start: ', cause)
      return
    }
    if (!isRemoved(getState(), oskaneNewsAndUpdates)) dispatch(addTag(oskaneNewsAndUpdates, SET))
    if (selectDappNotifications(getState())) {
      // Not awaited: the promise of initNotifications can resolve before the app tags are set.
      // Hence its own catch, as the try above no longer covers it.
      dispatch(addMissingDAppTags(dappIds, signal)).catch(cause => debug(TAG, 'Tags not read', cause))
    }
  }

/**
 * Belongs to the module, not to a store, so it holds back overlapping runs from all callers.
 */
let isSyncing = false

/** Subscribes the user to the news of apps that they visited twice. */
export const syncDAppTags = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // A call during a running sync is dropped, not queued.
  if (isSyncing) return
  isSyncing = true
  try {
    const tags = await getTags()
    for (const [dappId, visits] of Object.entries(selectDappVisitCounter(getState()))) {
      if (tags[dappId]) {
        // The service already has the tag, so the count follows it: a counter at 1 is raised to
        // FOLLOWED_AT_VISIT.
        if (visits !== FOLLOWED_AT_VISIT)
          dispatch(setDappVisitCounter({ dappId, counter: FOLLOWED_AT_VISIT }))
      } else if (visits >= FOLLOWED_AT_VISIT && isAppWanted(getState(), dappId)) {
        // addTag is enough here, as the counter has already reached the mark that addDAppTag would
        // set.
        dispatch(addTag(dappId, SET))
      }
    }
  } catch (cause) {
    debug(TAG, 'Tags not read', cause)
  } finally {
    // Also runs after a failed read; otherwise no later sync could start.
    isSyncing = false
  }
}
