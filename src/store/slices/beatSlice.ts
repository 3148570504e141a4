/*
 * Keeps the latest beat in the store, starting from a placeholder with number 0 and the main
 * network's genesis id until an update replaces it whole.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { genesisesId } from '@/constants/networks'
import type { Beat } from '@/types'

export interface BeatState {
  latestBeat: Beat
}

export const initialBeatState: BeatState = {
  latestBeat: {
    number: 0,
    id: genesisesId.main,
    parentID: genesisesId.main,
    timestamp: 0,
    gasLimit: 0,
    bloom: '',
    k: 0,
    obsolete: false,
  },
}

export const BeatSlice = createSlice({
  name: 'beat',
  initialState: initialBeatState,
  reducers: {
    // No numbers are compared: the beat dispatched last wins.
    updateBeat: (_state, { payload }: PayloadAction<Beat>) => ({ latestBeat: payload }),
    resetBeatState: () => initialBeatState,
  },
})

export const { updateBeat, resetBeatState } = BeatSlice.actions
