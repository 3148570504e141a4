/*
 * Builds the Redux store from the root reducer, on a preloaded state if one is given; the default
 * middleware's state checks warn from 100 ms on.
 */
import { configureStore } from '@reduxjs/toolkit'
import { type RootState, reducer } from './reducer'

export const createAppStore = (preloadedState?: Partial<RootState>) =>
  configureStore({
    reducer,
    preloadedState,
    devTools: false,
    middleware: getDefaultMiddleware =>
      getDefaultMiddleware({
        thunk: { extraArgument: {} as Record<string, never> },
        immutableCheck: { warnAfter: 100 },
        serializableCheck: { warnAfter: 100 },
      }),
  })

export type AppStore = ReturnType<typeof createAppStore>
