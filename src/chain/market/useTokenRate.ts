import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { FungibleToken } from '@/types'
import { marketIdOf } from './coinIds'
import { useExchangeRate } from './useMarketData'

/** The price of one whole token in the selected currency, while it is known. */
export function useTokenRate(token: Pick<FungibleToken, 'symbol' | 'address'>): number | undefined {
  const currency = useAppSelector(selectCurrency)
  return useExchangeRate({ id: marketIdOf(token), vs_currency: currency }).data
}
