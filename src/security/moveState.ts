import type { KeyValueStore } from '@/platform/keyValueStore'
import { decodeRootEntry, encodeRootEntry, ROOT_ENTRY } from './rootEntry'

interface Move {
  onboardingStorage: KeyValueStore
  encryptedStorage: KeyValueStore
  onboardingKey: string
  encryptionKey: string
}

/** Copies the persisted state under its new key, and fails unless the copy reads back whole. */
export function migrateState({
  onboardingStorage,
  encryptedStorage,
  onboardingKey,
  encryptionKey,
}: Move): void {
  const root = onboardingStorage.getString(ROOT_ENTRY)
  if (!root) throw new Error('No persist:root found in onboarding storage')
  const members = decodeRootEntry(root, onboardingKey)
  encryptedStorage.set(ROOT_ENTRY, encodeRootEntry(members, encryptionKey))
  const copy = decodeRootEntry(encryptedStorage.getString(ROOT_ENTRY) ?? '', encryptionKey)
  if (JSON.stringify(copy) !== JSON.stringify(members)) throw new Error('The moved state does not read back')
}

/** The root goes last: as long as it stands, the store still holds a wallet that opens. */
export function prune(instance: KeyValueStore): void {
  const keys = instance.getAllKeys()
  for (const key of keys.filter(name => name !== ROOT_ENTRY)) instance.delete(key)
  if (keys.includes(ROOT_ENTRY)) instance.delete(ROOT_ENTRY)
}
