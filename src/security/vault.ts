import { keychain } from '@/platform/keychain'
import { openStore } from '@/platform/keyValueStore'
import { secureStore } from '@/platform/secureStore'
import { hideSplash } from '@/platform/splash'
import { createVault } from './createVault'

/** The vault of this device. */
export const {
  Keychain,
  getSaltAndIV,
  WalletEncryptionKeyHelper,
  StorageEncryptionKeyHelper,
  SecurityConfig,
  SecurityUpgradeBackup,
  applicationSecurity,
} = createVault({ keychain, secureStore, openStore, hideSplash: () => hideSplash({ fade: true }) })
