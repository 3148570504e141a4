import { useEffect, useState, useSyncExternalStore } from 'react'
import { getAppState, subscribeToAppState } from '@/platform/appState'
import { BiometricsUtils } from './BiometricsUtils'
import { BiometricsWatcher } from './BiometricsWatcher'
import type { BiometricRecord } from './biometricRecord'

/** What the device offers at present; nothing before the first reading. */
export function useBiometrics(): BiometricRecord | undefined {
  const [watcher] = useState(() => new BiometricsWatcher(BiometricsUtils))
  useEffect(() => {
    const unsubscribe = subscribeToAppState(watcher.onAppState)
    watcher.onAppState(getAppState())
    return unsubscribe
  }, [watcher])
  return useSyncExternalStore(watcher.subscribe, watcher.getRecord, watcher.getRecord)
}
