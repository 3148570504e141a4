/*
 * Records the installed and available versions, whether the application is up to date, and how
 * often and when an update was dismissed. The dismissals belong to the current majorVersion, so
 * that has to be set before they are counted.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { VersionUpdateState } from '@/types'

const initialVersionUpdateState: VersionUpdateState = {
  installedVersion: '',
  majorVersion: '',
  latestVersion: '',
  isUpToDate: null,
  lastManifestCheck: null,
  updateRequest: { dismissCount: 0, lastDismissedDate: null },
}

export const VersionUpdateSlice = createSlice({
  name: 'versionUpdate',
  initialState: initialVersionUpdateState,
  reducers: {
    setInstalledVersion: (state, { payload }: PayloadAction<string>) => {
      state.installedVersion = payload
    },
    /** Dismissals count against one version only. */
    setMajorVersion: (state, { payload }: PayloadAction<string>) => {
      // Setting the same version again must not wipe the count: 2 dismissals at '3' stay 2 when
      // '3' arrives again, and become 0 when '4' does.
      if (state.majorVersion === payload) return
      state.majorVersion = payload
      state.updateRequest = { dismissCount: 0, lastDismissedDate: null }
    },
    setLatestVersion: (state, { payload }: PayloadAction<string>) => {
      state.latestVersion = payload
    },
    setIsUpToDate: (state, { payload }: PayloadAction<boolean | null>) => {
      state.isUpToDate = payload
    },
    setLastManifestCheck: (state, { payload }: PayloadAction<unknown>) => {
      state.lastManifestCheck = payload
    },
    // The destructured object is still part of the draft, so writing to its fields changes the
    // state.
    incrementDismissCount: ({ updateRequest }) => {
      updateRequest.dismissCount += 1
      // A number in milliseconds, unlike the ISO strings of the user preferences.
      updateRequest.lastDismissedDate = Date.now()
    },
    resetDismissCount: ({ updateRequest }) => {
      updateRequest.dismissCount = 0
      updateRequest.lastDismissedDate = null
    },
    resetVersionUpdateState: () => initialVersionUpdateState,
  },
})

export const {
  setInstalledVersion,
  setMajorVersion,
  setLatestVersion,
  setIsUpToDate,
  setLastManifestCheck,
  incrementDismissCount,
  resetDismissCount,
  resetVersionUpdateState,
} = VersionUpdateSlice.actions
