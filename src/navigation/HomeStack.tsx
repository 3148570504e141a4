import { Routes } from '@/constants/routes'
import { HomeScreen } from '@/screens/Home/HomeScreen'
import { WalletDetailScreen } from '@/screens/Wallets/detail/WalletDetailScreen'
import { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
import { WalletManagementScreen } from '@/screens/Wallets/management/WalletManagementScreen'
import { FeatureStack } from './FeatureStack'

const screens = {
  [Routes.HOME]: HomeScreen,
  [Routes.WALLET_MANAGEMENT]: WalletManagementScreen,
  [Routes.WALLET_DETAILS]: WalletDetailScreen,
  [Routes.IMPORT_MNEMONIC]: ImportLocalWallet,
}

export const HomeStack = () => <FeatureStack screens={screens} />
