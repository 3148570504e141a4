import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit'
import type { Activity } from '@/types'
import { ActivityUtils } from '@/utils/ActivityUtils'

export interface ActivitiesState {
  /** Of all accounts and chains, in order of first recording, newest first. */
  activities: Activity[]
}

export const initialActivitiesState: ActivitiesState = { activities: [] }

/** Transactions are told apart by their exact transaction id, everything else by its own id. */
function isSameActivity(added: Activity): (stored: Activity) => boolean {
  if (added.txId && ActivityUtils.isTransactionActivity(added)) return stored => stored.txId === added.txId
  const id = added.id.toLowerCase()
  // Records of early versions can lack an id.
  return stored => stored.id?.toLowerCase() === id
}

export const ActivitiesSlice = createSlice({
  name: 'activities',
  initialState: initialActivitiesState,
  reducers: {
    addActivity: (state, { payload }: PayloadAction<Activity>) => {
      // Searched in the plain list: a draft makes a proxy of each of thousands of records.
      const stored = original(state)?.activities ?? state.activities
      const index = stored.findIndex(isSameActivity(payload))
      if (index >= 0) state.activities[index] = payload
      else state.activities.unshift(payload)
    },
    removeActivity: (state, { payload }: PayloadAction<string[]>) => {
      for (const txId of payload) {
        const index = state.activities.findIndex(activity => activity.txId === txId)
        if (index >= 0) state.activities.splice(index, 1)
      }
    },
    resetActivityState: () => initialActivitiesState,
  },
})

export const { addActivity, removeActivity, resetActivityState } = ActivitiesSlice.actions
