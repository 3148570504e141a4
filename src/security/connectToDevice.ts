import { getAppState, subscribeToAppState } from '@/platform/appState'
import { getReachability, subscribeToReachability } from '@/platform/reachability'
import type { AppStateType } from '@/types'
import type { ApplicationSecurity } from './ApplicationSecurity'
import type { BiometricsWatcher } from './BiometricsWatcher'

/** Tells the vault what happens on the phone, until the returned function is called. */
export function connectToDevice(security: ApplicationSecurity, watcher: BiometricsWatcher): () => void {
  const onAppState = (state: AppStateType) => {
    security.setAppState(state)
    watcher.onAppState(state)
  }
  const stops = [
    watcher.subscribe(security.setBiometrics),
    subscribeToReachability(security.setOnline),
    subscribeToAppState(onAppState),
  ]
  security.setOnline(getReachability())
  onAppState(getAppState())
  return () => {
    for (const stop of stops) stop()
  }
}
