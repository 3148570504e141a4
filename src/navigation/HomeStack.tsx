import { Routes } from '@/constants/routes'
import { HomeScreen } from '@/screens/Home/HomeScreen'
import { SelectAmountSendScreen } from '@/screens/Send/amount/SelectAmountSendScreen'
import { InsertAddressSendScreen } from '@/screens/Send/recipient/InsertAddressSendScreen'
import { TransactionSummarySendScreen } from '@/screens/Send/summary/TransactionSummarySendScreen'
import { SelectTokenSendScreen } from '@/screens/Send/token/SelectTokenSendScreen'
import { ChangeNetworkScreen } from '@/screens/Settings/network/ChangeNetworkScreen'
import { AddCustomNodeScreen } from '@/screens/Settings/nodes/AddCustomNodeScreen'
import { ManageCustomNodesScreen } from '@/screens/Settings/nodes/ManageCustomNodesScreen'
import { WalletDetailScreen } from '@/screens/Wallets/detail/WalletDetailScreen'
import { ImportLocalWallet } from '@/screens/Wallets/import/ImportLocalWallet'
import { WalletManagementScreen } from '@/screens/Wallets/management/WalletManagementScreen'
import { FeatureStack } from './FeatureStack'

const screens = {
  [Routes.HOME]: HomeScreen,
  [Routes.SELECT_TOKEN_SEND]: SelectTokenSendScreen,
  [Routes.INSERT_ADDRESS_SEND]: InsertAddressSendScreen,
  [Routes.SELECT_AMOUNT_SEND]: SelectAmountSendScreen,
  [Routes.TRANSACTION_SUMMARY_SEND]: TransactionSummarySendScreen,
  [Routes.SETTINGS_NETWORK]: ChangeNetworkScreen,
  [Routes.SETTINGS_ADD_CUSTOM_NODE]: AddCustomNodeScreen,
  [Routes.SETTINGS_MANAGE_CUSTOM_NODES]: ManageCustomNodesScreen,
  [Routes.WALLET_MANAGEMENT]: WalletManagementScreen,
  [Routes.WALLET_DETAILS]: WalletDetailScreen,
  [Routes.IMPORT_MNEMONIC]: ImportLocalWallet,
}

export const HomeStack = () => <FeatureStack screens={screens} />
