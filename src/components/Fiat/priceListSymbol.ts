import { Proxenta, R3AP } from '@/constants/tokens'

/** The price list's key of a token. */
export const priceListSymbol = (symbol: string): string =>
  (symbol === Proxenta.symbol ? R3AP.symbol : symbol).toLowerCase()
