import { getAppState, subscribeToAppState } from '@/platform/appState'
import { isIOS } from '@/platform/os'
import { getReachability, subscribeToReachability } from '@/platform/reachability'
import type { AppStateType } from '@/types'
import { Absence } from './Absence'
import type { ApplicationSecurity } from './ApplicationSecurity'
import { AUTO_LOCK_AFTER_MS } from './autoLock'
import type { BiometricsWatcher } from './BiometricsWatcher'

/** Tells the vault what happens on the phone, until the returned function is called. */
export function connectToDevice(security: ApplicationSecurity, watcher: BiometricsWatcher): () => void {
  // Android ends an application that stays away, which locks it.
  const absence = isIOS()
    ? new Absence({
        onReturn: awayMs => {
          if (awayMs > AUTO_LOCK_AFTER_MS) security.lockApplication()
        },
      })
    : undefined
  const onAppState = (state: AppStateType) => {
    absence?.onAppState(state)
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
