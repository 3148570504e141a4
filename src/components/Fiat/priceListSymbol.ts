import { isUnpriced } from '@/chain/market/coinIds'
import { Proxenta, R3AP } from '@/constants/tokens'
import type { FungibleToken } from '@/types'
import { TokenUtils } from '@/utils/TokenUtils'

/** The price list's key of a token that isn't the chain's own. */
export function priceListSymbol(token: FungibleToken, official: readonly FungibleToken[]): string {
  const { symbol } = token
  if (isUnpriced(token, official)) return ''
  if (symbol === Proxenta.symbol) return R3AP.symbol.toLowerCase()
  return TokenUtils.isOskaneToken(symbol) ? '' : symbol.toLowerCase()
}
