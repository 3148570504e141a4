import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { FungibleToken } from '@/types'
import { useExchangeRate } from './useMarketData'
import { useMarketId } from './useMarketId'

/** The price of one whole token in the selected currency, while it is known. */
export function useTokenRate(
  token: Pick<FungibleToken, 'symbol' | 'address' | 'custom'>,
): number | undefined {
  const currency = useAppSelector(selectCurrency)
  return useExchangeRate({ id: useMarketId(token), vs_currency: currency }).data
}
