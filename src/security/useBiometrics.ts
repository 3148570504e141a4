import { createContext, useContext, useEffect, useState, useSyncExternalStore } from 'react'
import { getAppState, subscribeToAppState } from '@/platform/appState'
import { BiometricsUtils } from './BiometricsUtils'
import { BiometricsWatcher } from './BiometricsWatcher'
import type { BiometricRecord } from './biometricRecord'

/** The reading that the gate keeps: everything behind it shares that one. */
export const BiometricsContext = createContext<BiometricsWatcher | undefined>(undefined)

/** What the device offers at present; nothing before the first reading. */
export function useBiometrics(): BiometricRecord | undefined {
  const shared = useContext(BiometricsContext)
  const [watcher] = useState(() => shared ?? new BiometricsWatcher(BiometricsUtils))
  useEffect(() => {
    if (watcher === shared) return
    const unsubscribe = subscribeToAppState(watcher.onAppState)
    watcher.onAppState(getAppState())
    return unsubscribe
  }, [watcher, shared])
  return useSyncExternalStore(watcher.subscribe, watcher.getRecord, watcher.getRecord)
}
