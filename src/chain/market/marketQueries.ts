import { getCachedFeatureFlags } from '../featureFlags/getFeatureFlags'
import { queryClient } from '../queryClient'
import { refetchUntilAnswered } from '../refetchUntilAnswered'
import {
  getMarketChart,
  getOskaneStatsTokensInfo,
  getSmartMarketChart,
  getTokenInfo,
  marketChartTimeframes,
} from './marketClient'
import type { TokenInfo } from './schemas'

const proxyFlag = () => getCachedFeatureFlags()?.marketsProxyFeature

/** How long market data stays fresh, in milliseconds. */
export function getQueryCacheTime(isSmartChart = false): number {
  if (proxyFlag()?.enabled !== false) return 60_000
  return isSmartChart ? 300_000 : 120_000
}

/** Without flags too: what failed at the start would otherwise never be asked for again. */
export const getRefetchIntevalTime = (): number | false => (proxyFlag()?.enabled === false ? false : 120_000)

/** A phone that was locked for a while shows at once what it knew. */
const KEPT_FOR = 86_400_000

const timing = () => ({
  gcTime: KEPT_FOR,
  staleTime: getQueryCacheTime(),
  refetchInterval: refetchUntilAnswered(getRefetchIntevalTime),
})

export interface CoinArgument {
  id?: string
}
export interface PriceArgument extends CoinArgument {
  vs_currency: string
}
export interface ChartArgument extends PriceArgument {
  days: number
}

export const getMarketChartQueryKey = ({ id, vs_currency, days }: ChartArgument) => [
  'MARKET_CHART',
  id,
  vs_currency,
  days,
]
export const getOskaneStatsTokensQueryKey = () => ['OskaneStats', 'TOKENS_INFO']
export const getOskaneStatsTokenQueryKey = (symbol: string) => ['OskaneStats', 'TOKENS_INFO', symbol]

const tokenInfoKey = (id: string | undefined) => ['TOKEN_INFO', id]

export const tokenInfoQuery = ({ id }: CoinArgument) => ({
  queryKey: tokenInfoKey(id),
  queryFn: () => getTokenInfo(id),
  enabled: !!id,
  ...timing(),
})

export const marketChartQuery = ({ id, interval, ...request }: ChartArgument & { interval?: string }) => ({
  queryKey: getMarketChartQueryKey({ id, ...request }),
  queryFn: () => getMarketChart({ coinGeckoId: id, interval, ...request }),
  enabled: !!id,
})

/** The length of the one series that the charts of more than a day are cut from. */
export const BASE_DAYS = Math.max(...marketChartTimeframes.map(({ value }) => value))
const BASE_AGE = 3_600_000

/** Fresh data of another entry or, when it can't be had, what that entry holds. */
async function freshOrHeld<T>(query: { queryKey: unknown[]; queryFn: () => Promise<T>; staleTime: number }) {
  try {
    return await queryClient.fetchQuery(query)
  } catch (cause) {
    const held = queryClient.getQueryData<T>(query.queryKey)
    if (held === undefined) throw cause
    return held
  }
}

/**
 * One timeframe. The whole series is no cut: its entry is that of the base series, which a cut would
 * shorten a little more each time.
 */
export function smartMarketChartQuery(request: ChartArgument, hasBase: boolean) {
  const isCut = request.days > 1 && request.days < BASE_DAYS
  const cut = async () => {
    // One restored from an earlier day lacks the newest points.
    const base = await freshOrHeld({
      ...marketChartQuery({ ...request, days: BASE_DAYS }),
      staleTime: BASE_AGE,
    })
    return getSmartMarketChart({ highestResolutionMarketChartData: base, days: request.days })
  }
  return {
    ...marketChartQuery(request),
    ...(isCut ? { queryFn: cut } : {}),
    enabled: hasBase && request.days < BASE_DAYS,
    staleTime: getQueryCacheTime(true),
    refetchInterval: getRefetchIntevalTime(),
  }
}

const priceIn = ({ market_data }: TokenInfo, currency: string): number | null =>
  market_data.current_price[currency.toLowerCase()] ?? null

export const exchangeRateQuery = ({ id, vs_currency }: PriceArgument, hasTokenInfo: boolean) => ({
  queryKey: ['EXCHANGE_RATE', id, vs_currency],
  queryFn: async () => priceIn(await freshOrHeld(tokenInfoQuery({ id })), vs_currency),
  // The information at hand holds every currency: a change of currency waits for no service.
  initialData: () => {
    const held = queryClient.getQueryData<TokenInfo>(tokenInfoKey(id))
    return held && priceIn(held, vs_currency)
  },
  initialDataUpdatedAt: () => queryClient.getQueryState(tokenInfoKey(id))?.dataUpdatedAt,
  enabled: hasTokenInfo,
  ...timing(),
})

export const priceListQuery = () => ({
  queryKey: getOskaneStatsTokensQueryKey(),
  queryFn: getOskaneStatsTokensInfo,
  ...timing(),
})

/** Each token has its entry, but a screen full of them loads the list once. */
export const tokenPriceQuery = (symbol: string) => ({
  queryKey: getOskaneStatsTokenQueryKey(symbol),
  queryFn: () => queryClient.fetchQuery(priceListQuery()),
  ...timing(),
})
