/*
 * Builds the vault's parts over the storage of one phone and hands each part what it depends on.
 * The keychain comes first, then the salt keeper that reads from it, the cipher that uses the salt
 * and IV, and the two key helpers that use the cipher. The backup and `ApplicationSecurity` take
 * these finished parts, so all of them work on the same keychain and the same salt and IV.
 */
import { WALLET_CONNECT_STORE } from '@/constants/stores'
import type { KeyValueStore } from '@/platform/keyValueStore'
import type { secureStore as platformSecureStore } from '@/platform/secureStore'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { ApplicationSecurity } from './ApplicationSecurity'
import { createKeychain, type PlatformKeychain } from './Keychain'
import { createSecretCipher } from './keyRecord'
import { createSecurityConfig } from './SecurityConfig'
import { createSecurityUpgradeBackup } from './SecurityUpgradeBackup'
import { createStorageKeyHelper, type StorageEncryptionKeyHelper } from './StorageEncryptionKeyHelper'
import { createSaltKeeper } from './saltAndIV'
import { createTaskQueue } from './taskQueue'
import { createWalletKeyHelper, type WalletEncryptionKeyHelper } from './WalletEncryptionKeyHelper'

export interface VaultPlatform {
  keychain: PlatformKeychain
  secureStore: Pick<typeof platformSecureStore, 'delete'>
  /**
   * Without an id it opens the default store, the one that `clearPreviousInstallation` empties.
   */
  openStore: (id?: string) => KeyValueStore
  hideSplash: () => Promise<void>
}

const PREVIOUS_STATE_KEY = 'Nembra_State_key'

/** The whole vault over one phone: tests give it a phone that can die between any two writes. */
export function createVault({
  keychain: platformKeychain,
  secureStore,
  openStore,
  hideSplash,
}: VaultPlatform) {
  // Only `ApplicationSecurity` receives the queue: calls made directly on the returned helpers
  // don't wait for its tasks.
  const queue = createTaskQueue()
  const keychain = createKeychain(platformKeychain)
  const { getSaltAndIV, ensureSaltAndIV } = createSaltKeeper(keychain)
  // The cipher takes the function, not its result, and can therefore be built before a salt and IV
  // exist.
  const cipher = createSecretCipher(getSaltAndIV)
  const config = createSecurityConfig(openStore('SecurityStore'))
  const walletKeys = createWalletKeyHelper(keychain, cipher)
  const storageKeys = createStorageKeyHelper(keychain, cipher)
  const backup = createSecurityUpgradeBackup({ keychain, cipher, walletKeys, storageKeys, config })

  async function clearPreviousInstallation() {
    try {
      openStore(WALLET_CONNECT_STORE).clearAll()
      const store = openStore()
      // An empty default store ends the clearing here, when the WalletConnect store has already
      // been emptied.
      if (store.getAllKeys().length === 0) return
      store.clearAll()
      await secureStore.delete(PREVIOUS_STATE_KEY)
    } catch (error) {
      // The error stops here, so a failed clearing doesn't fail the caller.
      warn(ERROR_EVENTS.SECURITY, 'Failed to delete previous storage', error)
    }
  }

  const applicationSecurity = new ApplicationSecurity({
    stores: {
      previous: openStore('user_encrypted_storage'),
      wallet: openStore('user_encrypted_storage_V2'),
      onboarding: openStore('onboarding_storage'),
      images: openStore('image_storage'),
      metadata: openStore('metadata_storage'),
    },
    keychain,
    walletKeys,
    storageKeys,
    backup,
    config,
    cipher,
    getSaltAndIV,
    ensureSaltAndIV,
    queue,
    clearPreviousInstallation,
    hideSplash,
  })

  // Without `init`: only the vault itself makes keys, while it moves in the first wallet.
  const WalletEncryptionKeyHelper: Omit<WalletEncryptionKeyHelper, 'init'> = walletKeys
  // Only the type hides `init`; at run time this is the same object that `ApplicationSecurity`
  // gets.
  const StorageEncryptionKeyHelper: Omit<StorageEncryptionKeyHelper, 'init'> = storageKeys

  return {
    Keychain: keychain,
    getSaltAndIV,
    WalletEncryptionKeyHelper,
    StorageEncryptionKeyHelper,
    SecurityConfig: config,
    SecurityUpgradeBackup: backup,
    applicationSecurity,
  }
}
