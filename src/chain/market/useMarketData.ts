/*
 * React hooks that subscribe components to the queries of marketQueries. Keys, timing and fetching
 * are settled there; the hooks add placeholders, the selected currency and the order in which
 * dependent queries start. Charts wait for a base series, and exchange rates wait for the token
 * information.
 */
import { useQuery } from '@tanstack/react-query'
import { useCallback } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import { QSK_COINGECKO_ID, ZEMTOR_COINGECKO_ID } from './coinIds'
import {
  BASE_DAYS,
  type ChartArgument,
  type CoinArgument,
  exchangeRateQuery,
  marketChartQuery,
  type PriceArgument,
  priceListQuery,
  smartMarketChartQuery,
  tokenInfoQuery,
  tokenPriceQuery,
} from './marketQueries'
import { type ChartPoint, PRICE_FIELDS, type PriceList } from './schemas'

interface ChartOptions extends ChartArgument {
  interval?: string
  placeholderData?: ChartPoint[]
}

export const useTokenInfo = (coin: CoinArgument) => useQuery(tokenInfoQuery(coin))

export const useMarketChart = ({ placeholderData, ...request }: ChartOptions) =>
  useQuery({ ...marketChartQuery(request), placeholderData })

/** Charts of more than a day come from one long series, which is loaded first. */
export function useSmartMarketChart({ placeholderData, ...request }: Omit<ChartOptions, 'interval'>) {
  // The placeholder is left out on purpose: it would count as `data` and enable the second query
  // before the real series is there.
  const base = useMarketChart({ ...request, days: BASE_DAYS })
  // For `BASE_DAYS` itself this query stays disabled, but its key is that of the base query, so it
  // shows the same entry.
  return useQuery({ ...smartMarketChartQuery(request, !!base.data), placeholderData })
}

/** No data for a currency without a price. */
export function useExchangeRate(request: PriceArgument) {
  const { data: tokenInfo } = useTokenInfo(request)
  // The cache holds null for a missing price because a query function may not return undefined;
  // here it becomes undefined for the callers.
  return useQuery({ ...exchangeRateQuery(request, !!tokenInfo), select: rate => rate ?? undefined })
}

export const useQskExchangeRate = (vs_currency: string) =>
  useExchangeRate({ id: QSK_COINGECKO_ID, vs_currency })

export const useZemtExchangeRate = (vs_currency: string) =>
  useExchangeRate({ id: ZEMTOR_COINGECKO_ID, vs_currency })

export const useOskaneStatsTokensInfo = () => useQuery(priceListQuery())

/** The price, as decimal text, of the token with this lower-case symbol in the selected currency. */
export function useOskaneStatsTokenInfo(symbol: string) {
  const field = PRICE_FIELDS[useAppSelector(selectCurrency)]
  // The entry holds the whole list, and this picks one price from it. A stable function spares
  // running the selection again on every render.
  const select = useCallback((list: PriceList) => list[symbol]?.[field] ?? null, [symbol, field])
  return useQuery({ ...tokenPriceQuery(symbol), select })
}
