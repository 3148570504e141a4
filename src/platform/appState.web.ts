/*
 * Hands out the simulated phone's app state and passes on the changes that it emits.
 */
import type { AppStateType } from '@/types'
import { browserDevice } from './browser/device'

export function getAppState(): AppStateType {
  return browserDevice.appState
}

export function subscribeToAppState(listener: (state: AppStateType) => void): () => void {
  return browserDevice.appStateChanges.subscribe(listener)
}
