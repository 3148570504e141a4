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
    /** What takes the summary's place when the send ends; otherwise that leads home. */
    navigation?: { screen: string; params?: object }
    /** Of a payment that is due in full: what its record is found by. */
    requestKey?: string
  }
}
