import { Routes } from '@/constants/routes'
import { InAppBrowser } from '@/screens/Browser/InAppBrowser'
import { TabsManagerScreen } from '@/screens/Browser/TabsManagerScreen'
import { ChangeNetworkScreen } from '@/screens/Settings/network/ChangeNetworkScreen'
import { AddCustomNodeScreen } from '@/screens/Settings/nodes/AddCustomNodeScreen'
import { ManageCustomNodesScreen } from '@/screens/Settings/nodes/ManageCustomNodesScreen'
import { WalletDetailScreen } from '@/screens/Wallets/detail/WalletDetailScreen'
import { WalletManagementScreen } from '@/screens/Wallets/management/WalletManagementScreen'
import { ObserveWalletScreen } from '@/screens/Wallets/observe/ObserveWalletScreen'
import { ClaimUsername } from '@/screens/Wallets/username/ClaimUsername'
import { UsernameClaimed } from '@/screens/Wallets/username/UsernameClaimed'
import type { Screens } from './FeatureStack'
import { importScreens } from './importScreens'
import { ledgerScreens } from './ledgerScreens'

// Groups of screens that several stacks hold. A button opens a screen in its own stack: add a screen to the group
// that leads there, and every stack with the group has it; spread a group into each stack that opens one of it.

/** The network chip of many headers leads here. */
export const networkScreens = {
  [Routes.SETTINGS_NETWORK]: () => ChangeNetworkScreen,
  [Routes.SETTINGS_ADD_CUSTOM_NODE]: () => AddCustomNodeScreen,
  [Routes.SETTINGS_MANAGE_CUSTOM_NODES]: () => ManageCustomNodesScreen,
} satisfies Screens

/** Links, dApps and help open here. */
export const browserScreens = {
  [Routes.BROWSER]: () => InAppBrowser,
  [Routes.DISCOVER_TABS_MANAGER]: () => TabsManagerScreen,
} satisfies Screens

export const walletScreens = {
  [Routes.WALLET_MANAGEMENT]: () => WalletManagementScreen,
  [Routes.WALLET_DETAILS]: () => WalletDetailScreen,
  [Routes.CLAIM_USERNAME]: () => ClaimUsername,
  [Routes.USERNAME_CLAIMED]: () => UsernameClaimed,
  [Routes.OBSERVE_WALLET]: () => ObserveWalletScreen,
  ...importScreens,
  ...ledgerScreens,
} satisfies Screens
