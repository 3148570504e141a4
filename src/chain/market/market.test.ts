/*
 * Exercises the market client and its query definitions against a local network, with a spy on
 * `fetch` to count requests. Many cases are about what is not requested: they seed the shared
 * query cache and then check that the answer came from there. Each test therefore starts with an
 * empty cache, no faults and no recorded calls.
 */
import { QueryObserver } from '@tanstack/react-query'
import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { featureFlagsQueryKey } from '../featureFlags/getFeatureFlags'
import { queryClient } from '../queryClient'
import { getMarketChart, getSmartMarketChart, getTokenInfo } from './marketClient'
import {
  exchangeRateQuery,
  getMarketChartQueryKey,
  getQueryCacheTime,
  getRefetchIntevalTime,
  smartMarketChartQuery,
  tokenInfoQuery,
  tokenPriceQuery,
} from './marketQueries'
import { MOCK_LINE_CHART_DATA } from './placeholderCharts'
import { type ChartPoint, tokenInfoSchema } from './schemas'

const localnet = await vi.hoisted(async () => (await import('../../../localnet/connectApp')).connectApp())
/**
 * The spy records calls and still lets them through to the real `fetch`.
 */
const request = vi.spyOn(globalThis, 'fetch')
const asked = (text: string) => request.mock.calls.filter(([url]) => String(url).includes(text)).length

beforeEach(() => {
  request.mockClear()
})
afterEach(() => {
  queryClient.clear()
  localnet.faults.clear()
})
afterAll(() => localnet.stop())

const DAY = 86_400_000

it('waits for the flags, then keeps to the service that they name', async () => {
  // The two slashes at the end must not show up in the request paths expected below.
  const elsewhere = `${localnet.url}/market//`
  localnet.settings.patchFlags({ marketsProxyFeature: { enabled: false, fallbackUrl: elsewhere } })
  // The delay proves that the first market request waits for the flags instead of starting with
  // the defaults.
  localnet.faults.add({ match: 'feature-flags', delayMs: 50, times: 1 })
  expect(await getTokenInfo('oskane')).toMatchObject({ symbol: 'qsk' })
  localnet.settings.reset()
  // With the cache empty, the chart call could ask for the flags again; the expected list allows
  // only one such request.
  queryClient.clear()
  await getMarketChart({ coinGeckoId: 'oskane', vs_currency: 'USD', days: 1 })
  expect(request.mock.calls.map(([url]) => String(url).replace(localnet.url, ''))).toEqual([
    '/feature-flags.json',
    expect.stringMatching(/^\/market\/coins\/oskane\?localization=false&tickers=false&market_data=true/),
    '/market/coins/oskane/market_chart?days=1&vs_currency=USD',
  ])
})

it('refuses an empty id without a request, and an answer that misses a member', async () => {
  await expect(getTokenInfo('')).rejects.toThrow('CoinGecko ID is not defined')
  expect(request).not.toHaveBeenCalled()
  const info = await getTokenInfo('oskane')
  // `total_supply` may be null but not absent, so the test tries both forms. The first also
  // carries `tickers`, which parsing must drop.
  const { total_supply: _, ...incomplete } = info.market_data
  const withSupply = (total_supply: null) => ({
    ...info,
    tickers: [],
    market_data: { ...incomplete, total_supply },
  })
  expect(tokenInfoSchema.parse(withSupply(null))).not.toHaveProperty('tickers')
  expect(tokenInfoSchema.safeParse({ ...info, market_data: incomplete }).success).toBe(false)
  // A point of three numbers does not have the form of a chart point, so the whole answer counts
  // as malformed.
  localnet.faults.add({ match: 'market_chart', body: { prices: [[1, 2, 3]] } })
  const chart = getMarketChart({ coinGeckoId: 'oskane', vs_currency: 'USD', days: 1 })
  await expect(chart).rejects.toMatchObject({ kind: 'malformed' })
})

it('takes its timing from the flag in the cache', () => {
  const times = () => [getQueryCacheTime(), getQueryCacheTime(true), getRefetchIntevalTime()]
  // With no flags in the cache the proxy counts as enabled, as in the defaults. Once the flag is
  // off, the cache times grow to two and five minutes and the regular refetch stops.
  expect(times()).toEqual([60_000, 60_000, 120_000])
  queryClient.setQueryData(featureFlagsQueryKey, { marketsProxyFeature: { enabled: false } })
  expect(times()).toEqual([120_000, 300_000, false])
})

it('cuts a series to its last days', () => {
  // With now fixed at day 100, seven days reach back to day 93, which is still included. Two days
  // reach to day 98 and leave only day 99; half a day reaches to 99.5 and leaves nothing.
  vi.useFakeTimers({ now: 100 * DAY })
  const series = [93, 94, 99].map(day => ({ timestamp: day * DAY, value: day }))
  const cut = (days: number) => getSmartMarketChart({ highestResolutionMarketChartData: series, days })
  expect(cut(7)).toEqual(series)
  expect(cut(2)).toEqual(series.slice(2))
  expect(cut(0.5)).toEqual([])
  vi.useRealTimers()
  expect(() => getSmartMarketChart({ days: 7 })).toThrow('No cached market chart data available')
})

it('feeds the longer charts from one series, which no cut shortens', async () => {
  const chart = { id: 'oskane', vs_currency: 'USD' }
  const baseKey = getMarketChartQueryKey({ ...chart, days: 180 })
  // The first point is older than even the 180-day chart, so any cut written back to the base
  // series would lose it.
  const old: ChartPoint[] = [
    { timestamp: Date.now() - 200 * DAY, value: 1 },
    { timestamp: Date.now() - 3 * DAY, value: 2 },
  ]
  queryClient.setQueryData(baseKey, old)
  const observe = (days: number) =>
    new QueryObserver(queryClient, smartMarketChartQuery({ ...chart, days }, true))
  // Both lengths are observed together because the 180-day chart shares its key with the base
  // series.
  const stop = [7, 180].map(days => observe(days).subscribe(() => {}))
  await vi.waitFor(() =>
    expect(queryClient.getQueryData(getMarketChartQueryKey({ ...chart, days: 7 }))).toEqual([old[1]]),
  )
  // `toBe` compares identity: the base series must be the very same array, not an equal copy.
  expect(queryClient.getQueryData(baseKey)).toBe(old)
  expect(request).not.toHaveBeenCalled()
  for (const end of stop) end()
})

it('reads the rate from the coin information, the old one when there is no new one', async () => {
  // A stale time of 0 makes the rate query run each time, while the coin information beneath it
  // may still come from the cache. That is why two currencies cost one request.
  const rate = (currency: string) =>
    queryClient.fetchQuery({
      ...exchangeRateQuery({ id: 'oskane', vs_currency: currency }, true),
      staleTime: 0,
    })
  const dollars = await rate('USD')
  expect(dollars).toBeGreaterThan(0)
  // A currency that the coin information does not list gives null, not an error.
  expect(await rate('XAU')).toBeNull()
  expect(asked('/coins/oskane')).toBe(1)
  // Marks the coin information as stale without fetching it, so the next rate has to ask and meets
  // the fault set below. The earlier rate must then come back.
  await queryClient.invalidateQueries({ queryKey: ['TOKEN_INFO'], refetchType: 'none' })
  localnet.faults.add({ match: '/coins/', status: 500 })
  expect(await rate('USD')).toBe(dollars)
})

it('has the rate in another currency at once, however old the coin information is', async () => {
  const info = await queryClient.fetchQuery(tokenInfoQuery({ id: 'oskane' }))
  // An update time of 1 ms after the epoch makes the entry as old as can be.
  queryClient.setQueryData(['TOKEN_INFO', 'oskane'], info, { updatedAt: 1 })
  localnet.faults.add({ match: '/coins/', silent: true })
  const observer = new QueryObserver(
    queryClient,
    exchangeRateQuery({ id: 'oskane', vs_currency: 'EUR' }, true),
  )
  // The observer has no subscriber and the result is read at once, so the rate can only come from
  // the cached information.
  expect(observer.getCurrentResult().data).toBe(info.market_data.current_price.eur)
})

it('loads the price list once for all tokens', async () => {
  const symbols = ['qsk', 'usdc', 'unknown']
  // The three queries run at the same time and must share one request. Each receives the list, and
  // a symbol that it may lack does not reject.
  const lists = await Promise.all(symbols.map(symbol => queryClient.fetchQuery(tokenPriceQuery(symbol))))
  expect(lists[0]?.qsk?.price_usd).toEqual(expect.any(String))
  expect(asked('price-list')).toBe(1)
})

it('has a plausible curve to draw without data', () => {
  const values = MOCK_LINE_CHART_DATA.map(({ value }) => value)
  // The curve has 25 points, with its highest value first and its lowest last.
  expect([values.length, Math.max(...values), Math.min(...values)]).toEqual([25, values[0], values[24]])
})
