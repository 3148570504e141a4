/*
 * Asks a market service for token details, price charts and a price list. Each request runs inside
 * `reported`, which logs a failure, and goes through `ask`, which builds the address and hands the
 * matching schema to `requestJson`. The first request waits for the feature flags, since they can
 * name the service. `getSmartMarketChart` asks nobody: it cuts a shorter chart out of a series
 * that was loaded before.
 */
import type { z } from 'zod'
import { MARKETS_PROXY_URL } from '@/constants/settings'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { featureFlagsQueryKey, getCachedFeatureFlags, getFeatureFlags } from '../featureFlags/getFeatureFlags'
import { requestJson } from '../http'
import { queryClient } from '../queryClient'
import {
  type ChartPoint,
  marketChartSchema,
  type PriceList,
  priceListSchema,
  type TokenInfo,
  tokenInfoSchema,
} from './schemas'

const TIMEOUT = 5000
const DAY = 86_400_000

/**
 * `value` is a length in days. The largest one, 180, also sets `BASE_DAYS` in marketQueries, so a
 * longer timeframe added here lengthens the series that the others are cut from.
 */
export const marketChartTimeframes = [
  { label: '1D', value: 1, interval: 'hourly' },
  { label: '1W', value: 7, interval: 'daily' },
  { label: '1M', value: 30, interval: 'daily' },
  { label: '3M', value: 90, interval: 'daily' },
  { label: '6M', value: 180, interval: 'daily' },
]

export function getCoingeckoUrl(): string {
  const proxy = getCachedFeatureFlags()?.marketsProxyFeature
  if (!proxy) return MARKETS_PROXY_URL
  return proxy.enabled ? proxy.url : proxy.fallbackUrl
}

/** Prices are asked for before the flags have arrived, which may name another service. */
const waitForFlags = () =>
  queryClient
    .fetchQuery({ queryKey: featureFlagsQueryKey, queryFn: getFeatureFlags, staleTime: 0 })
    .catch(() => {})

/**
 * Requests share this one promise. `waitForFlags` swallows a failure, so it doesn't reject, and a
 * failed wait is not repeated.
 */
let flagsAwaited: ReturnType<typeof waitForFlags> | undefined
let chosen: string | undefined

/** The service that the first flags name serves the whole session. */
async function chooseAddress(): Promise<string> {
  flagsAwaited ??= waitForFlags()
  await flagsAwaited
  // Paths begin with a slash, so one left at the end of the address would be doubled.
  const address = chosen ?? getCoingeckoUrl().replace(/\/+$/, '')
  // Fixed only once flags are there. Until then each request works out the address again, and
  // flags that arrive late still count.
  if (getCachedFeatureFlags()) chosen = address
  return address
}

async function ask<T>(path: string, schema: z.ZodType<T>, query: Record<string, unknown> = {}): Promise<T> {
  // An undefined value would be sent as the text "undefined", so it is dropped, while `false`
  // stays. `{ days: 7, vs_currency: 'usd', interval: undefined }` gives `days=7&vs_currency=usd`.
  const search = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&')
  return requestJson(`${await chooseAddress()}${path}${search && `?${search}`}`, schema, { timeout: TIMEOUT })
}

async function reported<T>(work: () => Promise<T>): Promise<T> {
  try {
    return await work()
  } catch (cause) {
    error(ERROR_EVENTS.TOKENS, cause)
    throw cause
  }
}

/**
 * Called inside `reported`, so a missing or empty id is logged and reaches the caller as a
 * rejection.
 */
function required(id: string | undefined): string {
  if (!id) throw new Error('CoinGecko ID is not defined')
  return id
}

export const getTokenInfo = (id: string | undefined): Promise<TokenInfo> =>
  reported(async () =>
    ask(`/coins/${required(id)}`, tokenInfoSchema, {
      localization: false,
      tickers: false,
      market_data: true,
      community_data: false,
      developer_data: false,
      sparkline: false,
    }),
  )

export interface MarketChartRequest {
  coinGeckoId?: string
  vs_currency: string
  days: number
  interval?: string
}

/** Oldest point first. */
export const getMarketChart = ({ coinGeckoId, ...request }: MarketChartRequest): Promise<ChartPoint[]> =>
  reported(async () => {
    // Just these three reach the address, whatever else the object passed in holds.
    const { days, vs_currency, interval } = request
    const query = { days, vs_currency, interval }
    return (await ask(`/coins/${required(coinGeckoId)}/market_chart`, marketChartSchema, query)).prices
  })

export const getOskaneStatsTokensInfo = (): Promise<PriceList> =>
  reported(() => ask('/price-list', priceListSchema))

/** The last `days` days of a longer series. */
export function getSmartMarketChart({
  highestResolutionMarketChartData: series,
  days,
}: {
  highestResolutionMarketChartData?: ChartPoint[]
  days: number
}): ChartPoint[] {
  if (!series) throw new Error('No cached market chart data available')
  const start = Date.now() - days * DAY
  // Relies on the oldest point coming first: everything from the first match on is recent enough.
  // When all points are older, the result is empty.
  const first = series.findIndex(({ timestamp }) => timestamp >= start)
  return first < 0 ? [] : series.slice(first)
}
