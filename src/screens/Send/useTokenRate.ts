import { getCoinGeckoIdBySymbol } from '@/chain/market/coinIds'
import { useExchangeRate } from '@/chain/market/useMarketData'
import { B4LT, QSK, R3AP, ZEMT } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

const CHAIN_SYMBOLS = [QSK, ZEMT, R3AP, B4LT].map(({ symbol }) => symbol)

/** Any contract can take the symbol of the chain's own tokens, but not their price. */
export const marketIdOf = ({ symbol, address }: Pick<FungibleToken, 'symbol' | 'address'>) =>
  CHAIN_SYMBOLS.includes(symbol) && !AddressUtils.isOskaneToken(address)
    ? undefined
    : getCoinGeckoIdBySymbol[symbol]

/** The price of one whole token in the selected currency, while it is known. */
export function useTokenRate(token: FungibleToken): number | undefined {
  const currency = useAppSelector(selectCurrency)
  return useExchangeRate({ id: marketIdOf(token), vs_currency: currency }).data
}
