import type { Routes } from '@/constants/routes'
import type { Clause, FungibleToken } from '@/types'

/** A conversion between the DAO's tokens that a node has taken. */
export interface ConversionResult {
  txId: string
  lastValidBlock: number
  /** As the user reads it. */
  amount: string
  from: FungibleToken
  to: FungibleToken
}

export type TokensRouteParams = {
  [Routes.TOKEN_DETAILS]: { token: FungibleToken; mossbayConversionResult?: ConversionResult }
  [Routes.CONVERT_MOSSBAY_TOKENS_TRANSACTION_SCREEN]: {
    token: FungibleToken
    /** In whole tokens, as plain decimal text. */
    amount: string
    transactionClauses: Clause[]
  }
  [Routes.BRIDGE_TOKEN_DETAILS]: { token: FungibleToken }
  [Routes.MANAGE_TOKEN]: undefined
  [Routes.MANAGE_CUSTOM_TOKEN]: undefined
}
