import { SecurityLevelType } from '@/types'
import { KEYCHAIN_ITEMS, type Keychain } from './Keychain'
import type { SecurityConfig, UnlockMethod } from './SecurityConfig'

function readStoredMethod(config: SecurityConfig): UnlockMethod | undefined {
  try {
    return config.get()
  } catch {
    return undefined
  }
}

/** What tells of which method, the surest first. */
const SIGNS: [item: string, method: UnlockMethod][] = [
  [KEYCHAIN_ITEMS.STORAGE_PIN, SecurityLevelType.SECRET],
  [KEYCHAIN_ITEMS.STORAGE_BIOMETRIC, SecurityLevelType.BIOMETRIC],
  // A change of PIN that was cut short can leave the keys in its backup alone.
  [KEYCHAIN_ITEMS.BACKUP, SecurityLevelType.SECRET],
]

/** False as long as any key item is there, whoever can read it. Fails while the keychain can't be asked. */
export async function areKeysGone(keychain: Keychain): Promise<boolean> {
  const { SALT, SALT_AND_IV, ...keyItems } = KEYCHAIN_ITEMS
  for (const item of Object.values(keyItems)) if (await keychain.has(item)) return false
  return true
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
  for (const [item, method] of SIGNS) if (await keychain.has(item)) usable.push(method)
  const stored = readStoredMethod(config)
  return usable.find(method => method === stored) ?? usable[0]
}
