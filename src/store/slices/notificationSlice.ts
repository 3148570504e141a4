/*
 * Keeps the feature flag, the system permission and the opt-in for notifications, together with a
 * visit count for each dApp. Counting a visit stops at a fixed limit, while setDappVisitCounter
 * and removeDappVisitCounter let a caller put the count at a chosen value or forget it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

export interface NotificationState {
  feautureEnabled: boolean
  /** Null until known, like the next. */
  permissionEnabled: boolean | null
  optedIn: boolean | null
  /** Counts to 2, at which the user follows the dApp's topic. */
  dappVisitCounter: Record<string, number>
  userTags: Record<string, string>
  dappNotifications: boolean
}

export const FOLLOWED_AT_VISIT = 2

export const initialNotificationState: NotificationState = {
  feautureEnabled: false,
  permissionEnabled: null,
  optedIn: null,
  dappVisitCounter: {},
  userTags: {},
  dappNotifications: true,
}

/** Survives a reset of the application: it has no reset action. */
export const Notification = createSlice({
  name: 'notification',
  initialState: initialNotificationState,
  reducers: {
    updateNotificationFeatureFlag: (state, { payload }: PayloadAction<boolean>) => {
      state.feautureEnabled = payload
    },
    // Accepts null as well, which puts the permission back to unknown.
    updateNotificationPermission: (state, { payload }: PayloadAction<boolean | null>) => {
      state.permissionEnabled = payload
    },
    updateNotificationOptedIn: (state, { payload }: PayloadAction<boolean | null>) => {
      state.optedIn = payload
    },
    increaseDappVisitCounter: (state, { payload }: PayloadAction<{ dappId: string }>) => {
      const visits = state.dappVisitCounter[payload.dappId] ?? 0
      // A dApp without an entry counts as 0, so repeated visits give 1, 2 and then stay at 2. At
      // the limit nothing is written, and the state object remains the same one.
      if (visits < FOLLOWED_AT_VISIT) state.dappVisitCounter[payload.dappId] = visits + 1
    },
    setDappVisitCounter: (state, { payload }: PayloadAction<{ dappId: string; counter: number }>) => {
      state.dappVisitCounter[payload.dappId] = payload.counter
    },
    removeDappVisitCounter: (state, { payload }: PayloadAction<{ dappId: string }>) => {
      // An entry of 0 is falsy and stays; increaseDappVisitCounter treats it like a missing one.
      if (state.dappVisitCounter[payload.dappId]) delete state.dappVisitCounter[payload.dappId]
    },
    setDappNotifications: (state, { payload }: PayloadAction<boolean>) => {
      state.dappNotifications = payload
    },
  },
})

export const {
  updateNotificationFeatureFlag,
  updateNotificationPermission,
  updateNotificationOptedIn,
  increaseDappVisitCounter,
  setDappVisitCounter,
  removeDappVisitCounter,
  setDappNotifications,
} = Notification.actions
