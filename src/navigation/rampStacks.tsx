/*
 * Builds the navigators for buying and selling, each a FeatureStack fed with a map from route name
 * to a function that returns the screen. Both maps stand outside the components, so they stay the
 * same objects across renders. The network group is spread into the selling one only.
 */
import { Routes } from '@/constants/routes'
import { BuyScreen } from '@/screens/Ramps/BuyScreen'
import { BuyWebviewScreen } from '@/screens/Ramps/BuyWebviewScreen'
import { SellTradeHistoryScreen, SellWebviewScreen } from '@/screens/Ramps/SellScreens'
import { TransactionSummarySendScreen } from '@/screens/Send/summary/TransactionSummarySendScreen'
import { FeatureStack, type Screens } from './FeatureStack'
import { networkScreens } from './sharedScreens'

const buyScreens: Screens = {
  [Routes.BUY]: () => BuyScreen,
  [Routes.BUY_WEBVIEW]: () => BuyWebviewScreen,
}

const sellScreens: Screens = {
  [Routes.SELL_WEBVIEW]: () => SellWebviewScreen,
  // A sale is paid here: the provider's page stays open beneath it.
  [Routes.TRANSACTION_SUMMARY_SEND]: () => TransactionSummarySendScreen,
  [Routes.SELL_TRADE_HISTORY]: () => SellTradeHistoryScreen,
  ...networkScreens,
}

export const BuyStack = () => <FeatureStack screens={buyScreens} />
export const SellStack = () => <FeatureStack screens={sellScreens} />
