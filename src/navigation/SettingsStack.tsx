import { Routes } from '@/constants/routes'
import { DetailsBackupScreen } from '@/screens/Backup/DetailsBackupScreen'
import { PrivacyScreen } from '@/screens/Security/PrivacyScreen'
import { ResetAppScreen } from '@/screens/Security/ResetAppScreen'
import { AboutScreen } from '@/screens/Settings/about/AboutScreen'
import { AddContactScreen } from '@/screens/Settings/contacts/AddContactScreen'
import { ContactsScreen } from '@/screens/Settings/contacts/ContactsScreen'
import { GeneralScreen } from '@/screens/Settings/general/GeneralScreen'
import { SettingsScreen } from '@/screens/Settings/menu/SettingsScreen'
import { ChangeNetworkScreen } from '@/screens/Settings/network/ChangeNetworkScreen'
import { AddCustomNodeScreen } from '@/screens/Settings/nodes/AddCustomNodeScreen'
import { ManageCustomNodesScreen } from '@/screens/Settings/nodes/ManageCustomNodesScreen'
import { ManageUrlsScreen } from '@/screens/Settings/transactions/ManageUrlsScreen'
import { SettingsTransactionsScreen } from '@/screens/Settings/transactions/SettingsTransactionsScreen'
import { WalletDetailScreen } from '@/screens/Wallets/detail/WalletDetailScreen'
import { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
import { WalletManagementScreen } from '@/screens/Wallets/management/WalletManagementScreen'
import { FeatureStack } from './FeatureStack'

const screens = {
  [Routes.SETTINGS]: SettingsScreen,
  [Routes.SETTINGS_GENERAL]: GeneralScreen,
  [Routes.SETTINGS_TRANSACTIONS]: SettingsTransactionsScreen,
  [Routes.MANAGE_DELEGATION_URLS]: ManageUrlsScreen,
  [Routes.SETTINGS_NETWORK]: ChangeNetworkScreen,
  [Routes.SETTINGS_ADD_CUSTOM_NODE]: AddCustomNodeScreen,
  [Routes.SETTINGS_MANAGE_CUSTOM_NODES]: ManageCustomNodesScreen,
  [Routes.SETTINGS_CONTACTS]: ContactsScreen,
  [Routes.SETTINGS_ADD_CONTACT]: AddContactScreen,
  [Routes.SETTINGS_ABOUT]: AboutScreen,
  [Routes.ICLOUD_DETAILS_BACKUP]: DetailsBackupScreen,
  [Routes.SETTINGS_PRIVACY]: PrivacyScreen,
  [Routes.RESET_APP]: ResetAppScreen,
  [Routes.WALLET_MANAGEMENT]: WalletManagementScreen,
  [Routes.WALLET_DETAILS]: WalletDetailScreen,
  [Routes.IMPORT_MNEMONIC]: ImportLocalWallet,
}

export const SettingsStack = () => <FeatureStack screens={screens} />
