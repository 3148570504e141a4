/*
 * Keeps the verification context of WalletConnect sessions; the state is itself the record, with
 * topics as its keys.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import type { SessionContext } from '@/types'

/** By session topic. */
export type SessionsState = Record<string, SessionContext>

export const initialSessionsState: SessionsState = {}

export const WalletConnectSessionsSlice = createSlice({
  name: 'sessions',
  initialState: initialSessionsState,
  reducers: {
    insertContext: (state, { payload }: PayloadAction<SessionContext & { topic: string }>) => {
      const { topic, verifyContext, isDeepLink } = payload
      // Replaces an earlier context as a whole and leaves out the topic, which is already the key.
      state[topic] = { verifyContext, isDeepLink }
    },
    deleteContext: (state, { payload }: PayloadAction<{ topic: string }>) => {
      delete state[payload.topic]
    },
    cleanContexts: (state, { payload }: PayloadAction<{ activeTopics: string[] }>) => {
      // Object.keys returns a separate array, so deleting inside the loop skips nothing. An empty
      // activeTopics removes all contexts.
      for (const topic of Object.keys(state)) {
        if (!payload.activeTopics.includes(topic)) delete state[topic]
      }
    },
    resetWalletConnectState: () => initialSessionsState,
  },
})

export const { insertContext, deleteContext, cleanContexts, resetWalletConnectState } =
  WalletConnectSessionsSlice.actions
