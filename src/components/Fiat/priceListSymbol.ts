import { Proxenta, R3AP } from '@/constants/tokens'
import { TokenUtils } from '@/utils/TokenUtils'

/** The price list's key of a token that isn't the chain's own. */
export function priceListSymbol(symbol: string): string {
  if (symbol === Proxenta.symbol) return R3AP.symbol.toLowerCase()
  // Anyone can name a worthless token after the chain's coin.
  return TokenUtils.isOskaneToken(symbol) ? '' : symbol.toLowerCase()
}
