import type { KeyValueStore } from '@/platform/keyValueStore'
import type { Keychain } from './Keychain'
import type { SecretCipher } from './keyRecord'
import type { SecurityConfig } from './SecurityConfig'
import type { SecurityUpgradeBackup } from './SecurityUpgradeBackup'
import type { StorageEncryptionKeyHelper } from './StorageEncryptionKeyHelper'
import type { SaltAndIV } from './saltAndIV'
import type { TaskQueue } from './taskQueue'
import type { WalletEncryptionKeyHelper } from './WalletEncryptionKeyHelper'

/** The instances that hold the wallet's data, each by its role. */
export interface VaultStores {
  /** State of the previous storage scheme; a root entry in it means that the wallet must be upgraded first. */
  previous: KeyValueStore
  /** Any entry means that a wallet exists. */
  wallet: KeyValueStore
  onboarding: KeyValueStore
  images: KeyValueStore
  metadata: KeyValueStore
}

export interface ApplicationSecurityDependencies {
  stores: VaultStores
  keychain: Keychain
  walletKeys: WalletEncryptionKeyHelper
  storageKeys: StorageEncryptionKeyHelper
  backup: SecurityUpgradeBackup
  config: SecurityConfig
  cipher: SecretCipher
  getSaltAndIV: () => Promise<SaltAndIV>
  ensureSaltAndIV: (options?: { isBesideOldWallet?: boolean }) => Promise<void>
  /** One operation on keys at a time. A task must not queue another and wait for it: neither would end. */
  queue: TaskQueue
  clearPreviousInstallation: () => Promise<void>
  hideSplash: () => Promise<void>
}
