/*
 * Manages the record of storage keys, which has one keychain item for the PIN and another for
 * biometrics. Reading, writing and removal come from createKeyRecord; init makes random keys, and
 * validatePinCode tries a PIN without giving the keys out. SecurityUpgradeBackup uses get and set
 * to carry the same keys over to a new PIN or method.
 */
import { ERROR_EVENTS } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { error as logError } from '@/utils/logger'
import { KEYCHAIN_ITEMS, type Keychain } from './Keychain'
import { createKeyRecord, hasTexts, type SecretCipher } from './keyRecord'
import { MissingKeyError } from './MissingKeyError'

/** The keys of the encrypted stores. */
export interface StorageKeys {
  stateKey: string
  images: string
  metadata: string
}

export interface StorageEncryptionKeyHelper {
  get(options?: { pinCode?: string }): Promise<StorageKeys>
  set(keys: StorageKeys, pinCode?: string): Promise<void>
  /** Makes the keys of the first wallet's stores. Refuses once a wallet exists. */
  init(pinCode?: string): Promise<StorageKeys>
  remove(): Promise<void>
  /** False for a wrong PIN and for any failure. */
  validatePinCode(options: { pinCode: string }): Promise<boolean>
}

/**
 * SecurityUpgradeBackup checks decrypted backups with this too, so a key added to StorageKeys must
 * also be named here.
 */
export const isStorageKeys = (value: unknown): value is StorageKeys =>
  hasTexts(value, ['stateKey', 'images', 'metadata'])

export function createStorageKeyHelper(keychain: Keychain, cipher: SecretCipher): StorageEncryptionKeyHelper {
  const { get, set, remove } = createKeyRecord(keychain, cipher, {
    pinItem: KEYCHAIN_ITEMS.STORAGE_PIN,
    biometricItem: KEYCHAIN_ITEMS.STORAGE_BIOMETRIC,
    isRecord: isStorageKeys,
    missing: 'StorageEncryptionKeyHelper -> get: No key found',
  })
  return {
    get: ({ pinCode } = {}) => get(pinCode),
    set,
    remove,
    async init(pinCode) {
      await remove()
      const keys = {
        stateKey: HexUtils.generateRandom(256),
        images: HexUtils.generateRandom(8),
        metadata: HexUtils.generateRandom(8),
      }
      // The keys are given back only once they are stored: a failed write rejects, and the caller
      // never receives keys that were not kept.
      await set(keys, pinCode)
      return keys
    },
    async validatePinCode({ pinCode }) {
      try {
        // Only the PIN item is read, so once removePinItems has deleted it, every PIN gives false.
        // The MissingKeyError below is caught in this same method: it is logged and does not reach
        // the caller.
        const stored = await keychain.get({ key: KEYCHAIN_ITEMS.STORAGE_PIN })
        if (!stored) throw new MissingKeyError('StorageEncryptionKeyHelper -> validatePinCode: No key found')
        return hasTexts(await cipher.decrypt(stored, pinCode), ['stateKey'])
      } catch (error) {
        logError(ERROR_EVENTS.SECURITY, error)
        return false
      }
    },
  }
}
