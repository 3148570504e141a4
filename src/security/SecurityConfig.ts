/*
 * Keeps the chosen unlock method as one entry of the store it is given, and checks that entry
 * whenever it is read.
 */
import type { KeyValueStore } from '@/platform/keyValueStore'
import { SecurityLevelType } from '@/types'

const CONFIG_KEY = 'SECURITY_CONFIG_KEY'

export type UnlockMethod = SecurityLevelType.SECRET | SecurityLevelType.BIOMETRIC

/** The unlock method that the user chose. */
export interface SecurityConfig {
  set(type: UnlockMethod): void
  get(): UnlockMethod
  remove(): void
}

export function createSecurityConfig(store: KeyValueStore): SecurityConfig {
  return {
    set: type => store.set(CONFIG_KEY, type),
    get() {
      const stored = store.getString(CONFIG_KEY)
      // A missing entry, NONE or an unknown text ends in the throw, so get fails before the first
      // set and after remove.
      if (stored === SecurityLevelType.SECRET || stored === SecurityLevelType.BIOMETRIC) return stored
      throw new Error('No security level found')
    },
    remove: () => store.delete(CONFIG_KEY),
  }
}
