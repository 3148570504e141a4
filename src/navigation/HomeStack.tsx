/*
 * Gathers the pages that open inside the home tab: sending, swapping, connected apps and token
 * details, along with rows shared with other tabs. The table is built once when the module loads,
 * and FeatureStack makes one navigator row of each entry. Row order decides the entry page alone;
 * the screens themselves choose where to go next.
 */
import { Routes } from '@/constants/routes'
import { ConnectedAppsScreen } from '@/screens/ConnectedApps/ConnectedAppsScreen'
import { HomeScreen } from '@/screens/Home/HomeScreen'
import { SelectAmountSendScreen } from '@/screens/Send/amount/SelectAmountSendScreen'
import { InsertAddressSendScreen } from '@/screens/Send/recipient/InsertAddressSendScreen'
import { TransactionSummarySendScreen } from '@/screens/Send/summary/TransactionSummarySendScreen'
import { SelectTokenSendScreen } from '@/screens/Send/token/SelectTokenSendScreen'
import { SwapScreen } from '@/screens/Swap/SwapScreen'
import { ConvertTransactionScreen } from '@/screens/Tokens/conversion/ConvertTransactionScreen'
import { AssetDetailScreen } from '@/screens/Tokens/detail/AssetDetailScreen'
import { BridgeAssetDetailScreen } from '@/screens/Tokens/detail/BridgeAssetDetailScreen'
import { ManageCustomTokenScreen } from '@/screens/Tokens/manage/ManageCustomTokenScreen'
import { ManageTokenScreen } from '@/screens/Tokens/manage/ManageTokenScreen'
import { FeatureStack, type Screens } from './FeatureStack'
import { browserScreens, networkScreens, walletScreens } from './sharedScreens'

const screens: Screens = {
  [Routes.HOME]: () => HomeScreen,
  [Routes.SELECT_TOKEN_SEND]: () => SelectTokenSendScreen,
  // NFTStack registers this same route and screen. Each tab has its own navigator, so an address
  // page opened there belongs to that tab's history and not to this one.
  [Routes.INSERT_ADDRESS_SEND]: () => InsertAddressSendScreen,
  [Routes.SELECT_AMOUNT_SEND]: () => SelectAmountSendScreen,
  [Routes.TRANSACTION_SUMMARY_SEND]: () => TransactionSummarySendScreen,
  [Routes.SWAP]: () => SwapScreen,
  [Routes.SETTINGS_CONNECTED_APPS]: () => ConnectedAppsScreen,
  ...browserScreens,
  // While this route is the recorded current screen, TabStack hides the tab bar. A screen put
  // under another route would show the bar again.
  [Routes.TOKEN_DETAILS]: () => AssetDetailScreen,
  [Routes.CONVERT_MOSSBAY_TOKENS_TRANSACTION_SCREEN]: () => ConvertTransactionScreen,
  [Routes.BRIDGE_TOKEN_DETAILS]: () => BridgeAssetDetailScreen,
  [Routes.MANAGE_TOKEN]: () => ManageTokenScreen,
  [Routes.MANAGE_CUSTOM_TOKEN]: () => ManageCustomTokenScreen,
  ...networkScreens,
  ...walletScreens,
}

export const HomeStack = () => <FeatureStack screens={screens} />
