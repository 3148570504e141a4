import { ERROR_EVENTS, SecurityLevelType } from '@/types'
import { error as logError } from '@/utils/logger'
import { KEYCHAIN_ITEMS, type Keychain } from './Keychain'
import type { SecretCipher } from './keyRecord'
import type { SecurityConfig } from './SecurityConfig'
import {
  isStorageKeys,
  type StorageEncryptionKeyHelper,
  type StorageKeys,
} from './StorageEncryptionKeyHelper'
import {
  isWalletKeyRecord,
  type WalletEncryptionKeyHelper,
  type WalletKeyRecord,
} from './WalletEncryptionKeyHelper'

export interface KeyBackup {
  wallet: WalletKeyRecord
  storage: StorageKeys
}

/** Both key records under the PIN in force, for as long as a change of PIN or method rewrites them. */
export interface SecurityUpgradeBackup {
  /** Null when there is none; fails under another PIN than the one it was made with. */
  get(pinCode: string): Promise<KeyBackup | null>
  clear(): Promise<void>
  /** Stores what the backup holds, if there is one, and gives it back. */
  restore(pinCode: string): Promise<KeyBackup | null>
  /**
   * To a new PIN, or to biometrics without one. False when nothing changed; throws when the old records
   * could not be put back, which the next unlock with the old PIN then does.
   */
  updateSecurityMethod(pinCode: string, newPin?: string): Promise<boolean>
  /** After a move to biometrics, removes what the PIN opened. */
  removePinItems(): Promise<void>
}

interface Dependencies {
  keychain: Keychain
  cipher: SecretCipher
  walletKeys: WalletEncryptionKeyHelper
  storageKeys: StorageEncryptionKeyHelper
  config: SecurityConfig
}

export function isKeyBackup(value: unknown): value is KeyBackup {
  if (typeof value !== 'object' || value === null) return false
  return (
    'wallet' in value && isWalletKeyRecord(value.wallet) && 'storage' in value && isStorageKeys(value.storage)
  )
}

const logLeftovers = (error: unknown) =>
  logError(ERROR_EVENTS.SECURITY, 'Failed to remove the items of the other unlock method', error)

export function createSecurityUpgradeBackup(dependencies: Dependencies): SecurityUpgradeBackup {
  const { keychain, cipher, walletKeys, storageKeys, config } = dependencies
  const clear = () => keychain.deleteItem({ key: KEYCHAIN_ITEMS.BACKUP })

  async function get(pinCode: string): Promise<KeyBackup | null> {
    const stored = await keychain.get({ key: KEYCHAIN_ITEMS.BACKUP })
    if (!stored) return null
    const backup = await cipher.decrypt(stored, pinCode)
    if (!isKeyBackup(backup)) throw new Error('The backup of the keys is unreadable')
    return backup
  }

  async function store({ wallet, storage }: KeyBackup, pinCode?: string) {
    await walletKeys.set(wallet, pinCode)
    await storageKeys.set(storage, pinCode)
  }

  async function restore(pinCode: string): Promise<KeyBackup | null> {
    const backup = await get(pinCode)
    if (!backup) return null
    await store(backup, pinCode)
    await clear()
    return backup
  }

  async function backUp(pinCode: string): Promise<KeyBackup> {
    const wallet = await walletKeys.get({ pinCode })
    const storage = await storageKeys.get({ pinCode })
    const value = await cipher.encrypt({ wallet, storage }, pinCode)
    await keychain.set({ key: KEYCHAIN_ITEMS.BACKUP, value })
    return { wallet, storage }
  }

  async function removeBiometricItems() {
    await keychain.deleteItem({ key: KEYCHAIN_ITEMS.WALLET_BIOMETRIC })
    await keychain.deleteItem({ key: KEYCHAIN_ITEMS.STORAGE_BIOMETRIC })
  }

  async function removePinItems() {
    await keychain.deleteItem({ key: KEYCHAIN_ITEMS.WALLET_PIN })
    await keychain.deleteItem({ key: KEYCHAIN_ITEMS.STORAGE_PIN })
    await clear()
  }

  async function changePin(records: KeyBackup, newPin: string) {
    await store(records, newPin)
    await removeBiometricItems()
    await clear()
  }

  /** The PIN items stay whole until the new method is stored: a kill before that changes nothing. */
  async function moveToBiometrics(records: KeyBackup) {
    await store(records)
    config.set(SecurityLevelType.BIOMETRIC)
    // The change has succeeded. What stays behind here goes with the next biometric unlock.
    await removePinItems().catch(logLeftovers)
  }

  async function restoreAfterFailure(pinCode: string) {
    try {
      if (await restore(pinCode)) {
        await removeBiometricItems().catch(logLeftovers)
        return
      }
      throw new Error('No backup keys found - CRITICAL: Security upgrade failed, no backup keys found')
    } catch (error) {
      logError(ERROR_EVENTS.SECURITY, 'CRITICAL: Security upgrade failed', error)
      throw error
    }
  }

  async function updateSecurityMethod(pinCode: string, newPin?: string): Promise<boolean> {
    let records: KeyBackup
    try {
      records = await backUp(pinCode)
    } catch (error) {
      logError(ERROR_EVENTS.SECURITY, 'Failed to back up current keys', error)
      return false
    }
    try {
      await (newPin ? changePin(records, newPin) : moveToBiometrics(records))
      return true
    } catch (error) {
      logError(ERROR_EVENTS.SECURITY, 'Failed to update security method', error)
      await restoreAfterFailure(pinCode)
      return false
    }
  }

  return { get, clear, restore, updateSecurityMethod, removePinItems }
}
