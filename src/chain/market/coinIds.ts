import { QSK_COINGECKO_ID, ZEMTOR_COINGECKO_ID } from '@/constants/endpoints'
import { B4LT, QSK, R3AP, ZEMT } from '@/constants/tokens'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

export { QSK_COINGECKO_ID, ZEMTOR_COINGECKO_ID }
export const R3AP_COINGECKO_ID = 'mossbaydao'
export const BTC_COINGECKO_ID = 'bitcoin'
export const ETH_COINGECKO_ID = 'ethereum'
export const SOL_COINGECKO_ID = 'solana'
export const USDC_COINGECKO_ID = 'usd-coin'
export const USDT_COINGECKO_ID = 'tether'
export const WAN_COINGECKO_ID = 'wanchain'
export const XRP_COINGECKO_ID = 'ripple'

/** By exact symbol. A token without an id here has no market data. */
export const getCoinGeckoIdBySymbol: Record<string, string | undefined> = {
  [QSK.symbol]: QSK_COINGECKO_ID,
  [ZEMT.symbol]: ZEMTOR_COINGECKO_ID,
  [R3AP.symbol]: R3AP_COINGECKO_ID,
  BTC: BTC_COINGECKO_ID,
  ETH: ETH_COINGECKO_ID,
  SOL: SOL_COINGECKO_ID,
  USDC: USDC_COINGECKO_ID,
  USDT: USDT_COINGECKO_ID,
  WAN: WAN_COINGECKO_ID,
  XRP: XRP_COINGECKO_ID,
}

const CHAIN_SYMBOLS = [QSK, ZEMT, R3AP, B4LT].map(({ symbol }) => symbol)

type Named = Pick<FungibleToken, 'symbol' | 'address'> & Partial<Pick<FungibleToken, 'custom'>>

/** A token that the user added has a price only if the registry lists that very contract: anyone can name one "BTC". */
export const isUnpriced = ({ address, custom }: Named, official: readonly FungibleToken[]) =>
  custom === true && !official.some(token => AddressUtils.compareAddresses(token.address, address))

/** Any contract can take the symbol of the chain's own tokens, or of official ones, but not their price. */
export const marketIdOf = (token: Named, official: readonly FungibleToken[] = []) =>
  (CHAIN_SYMBOLS.includes(token.symbol) && !AddressUtils.isOskaneToken(token.address)) ||
  isUnpriced(token, official)
    ? undefined
    : getCoinGeckoIdBySymbol[token.symbol]
