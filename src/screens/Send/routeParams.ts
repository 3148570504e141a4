import type { Routes } from '@/constants/routes'
import type { TokenWithBalance } from '@/types'

/** What the recipient screen was opened for. */
export type RecipientParams = { token: TokenWithBalance } | { contractAddress: string; tokenId: string }

export type SendRouteParams = {
  [Routes.SELECT_TOKEN_SEND]: undefined
  [Routes.INSERT_ADDRESS_SEND]: RecipientParams
  [Routes.SELECT_AMOUNT_SEND]: { token: TokenWithBalance; address: string }
  [Routes.TRANSACTION_SUMMARY_SEND]: {
    token: TokenWithBalance
    /** In token units, as plain decimal text. */
    amount: string
    address: string
    /** Where to go when the send ends, in place of the home screen. */
    navigation?: { route: string; screen: string; params?: object }
  }
}
