import { Routes } from '@/constants/routes'
import { HomeScreen } from '@/screens/Home/HomeScreen'
import { SelectAmountSendScreen } from '@/screens/Send/amount/SelectAmountSendScreen'
import { InsertAddressSendScreen } from '@/screens/Send/recipient/InsertAddressSendScreen'
import { TransactionSummarySendScreen } from '@/screens/Send/summary/TransactionSummarySendScreen'
import { SelectTokenSendScreen } from '@/screens/Send/token/SelectTokenSendScreen'
import { SwapScreen } from '@/screens/Swap/SwapScreen'
import { FeatureStack, type Screens } from './FeatureStack'
import { browserScreens, networkScreens, walletScreens } from './sharedScreens'

const screens: Screens = {
  [Routes.HOME]: () => HomeScreen,
  [Routes.SELECT_TOKEN_SEND]: () => SelectTokenSendScreen,
  [Routes.INSERT_ADDRESS_SEND]: () => InsertAddressSendScreen,
  [Routes.SELECT_AMOUNT_SEND]: () => SelectAmountSendScreen,
  [Routes.TRANSACTION_SUMMARY_SEND]: () => TransactionSummarySendScreen,
  [Routes.SWAP]: () => SwapScreen,
  ...browserScreens,
  ...networkScreens,
  ...walletScreens,
}

export const HomeStack = () => <FeatureStack screens={screens} />
