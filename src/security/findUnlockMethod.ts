import { SecurityLevelType } from '@/types'
import { KEYCHAIN_ITEMS, type Keychain } from './Keychain'
import type { SecurityConfig, UnlockMethod } from './SecurityConfig'

export function readStoredMethod(config: SecurityConfig): UnlockMethod | undefined {
  try {
    return config.get()
  } catch {
    return undefined
  }
}

/** The stored method, or the one whose keys exist when it was lost; undefined when no keys exist at all. */
export async function findUnlockMethod({
  keychain,
  config,
}: {
  keychain: Keychain
  config: SecurityConfig
}): Promise<UnlockMethod | undefined> {
  const usable: UnlockMethod[] = []
  // A change of PIN that was cut short can leave the keys in its backup alone.
  if ((await keychain.has(KEYCHAIN_ITEMS.STORAGE_PIN)) || (await keychain.has(KEYCHAIN_ITEMS.BACKUP))) {
    usable.push(SecurityLevelType.SECRET)
  }
  if (await keychain.has(KEYCHAIN_ITEMS.STORAGE_BIOMETRIC)) usable.push(SecurityLevelType.BIOMETRIC)
  const stored = readStoredMethod(config)
  return usable.find(method => method === stored) ?? usable[0]
}
