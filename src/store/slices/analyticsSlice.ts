/*
 * Remembers the current screen's route name as a single string, which setScreen replaces whole and
 * which is empty at the start and after a reset.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

export interface AnalyticsState {
  /** Route name of the screen on display. */
  currentScreen: string
}

const initialAnalyticsState: AnalyticsState = { currentScreen: '' }

export const AnalyticsSlice = createSlice({
  name: 'analytics',
  initialState: initialAnalyticsState,
  reducers: {
    setScreen: (state, { payload }: PayloadAction<string>) => {
      state.currentScreen = payload
    },
    resetAnalyticsState: () => initialAnalyticsState,
  },
})

export const { setScreen, resetAnalyticsState } = AnalyticsSlice.actions
