import type { WalletOperation } from '@/utils/creteAnalyticsEvent'

/** What follows a payment, whoever signs it. Plain data, like its record: it travels with a route. */
export interface PaymentEnd {
  /** The dApp's request that it answers: a `TransactionRequest`. */
  dappRequest?: object
  /** What is counted as `WALLET_OPERATION`. */
  event?: Omit<WalletOperation, 'network' | 'signature'>
  /** Where it leads; home otherwise. */
  initialRoute?: string
  /** What takes the place of the paying screen instead. A hardware wallet's screen leads to `initialRoute`. */
  replacement?: { screen: string; params?: object }
}
