import { Routes } from '@/constants/routes'
import { ImportFromCloudScreen } from '@/screens/Wallets/cloud/ImportFromCloudScreen'
import { ImportMnemonicBackupPasswordScreen } from '@/screens/Wallets/cloud/ImportMnemonicBackupPasswordScreen'
import { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
import type { Screens } from './FeatureStack'

/** The ways to bring in a wallet, for the stacks of an open one. */
export const importScreens = {
  [Routes.IMPORT_MNEMONIC]: () => ImportLocalWallet,
  [Routes.IMPORT_FROM_CLOUD]: () => ImportFromCloudScreen,
  [Routes.IMPORT_MNEMONIC_BACKUP_PASSWORD]: () => ImportMnemonicBackupPasswordScreen,
} satisfies Screens
