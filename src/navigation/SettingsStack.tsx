import { Routes } from '@/constants/routes'
import { PrivacyScreen } from '@/screens/Security/PrivacyScreen'
import { ResetAppScreen } from '@/screens/Security/ResetAppScreen'
import { WalletDetailScreen } from '@/screens/Wallets/detail/WalletDetailScreen'
import { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
import { WalletManagementScreen } from '@/screens/Wallets/management/WalletManagementScreen'
import { FeatureStack } from './FeatureStack'

const screens = {
  [Routes.SETTINGS_PRIVACY]: PrivacyScreen,
  [Routes.RESET_APP]: ResetAppScreen,
  [Routes.WALLET_MANAGEMENT]: WalletManagementScreen,
  [Routes.WALLET_DETAILS]: WalletDetailScreen,
  [Routes.IMPORT_MNEMONIC]: ImportLocalWallet,
}

export const SettingsStack = () => <FeatureStack screens={screens} />
