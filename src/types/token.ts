export interface FungibleToken {
  name: string
  symbol: string
  address: string
  decimals: number
  custom: boolean
  icon: string
  genesisId?: string
  crossChainProvider?: { name?: string; url: string; [field: string]: unknown }
}

/** One account's balance of one token, in base units as decimal or 0x-hex text. */
export interface TokenBalance {
  tokenAddress: string
  balance: string
  /** Empty while the balance was never read: it need not be zero. */
  timeUpdated: string
  isHidden: boolean
  isCustomToken: boolean
  position?: number
  accountAddress?: string
  tokenDecimals?: number
  tokenName?: string
  tokenSymbol?: string
}

export interface TokenWithBalance extends FungibleToken {
  balance: TokenBalance
}
