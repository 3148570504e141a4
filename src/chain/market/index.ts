export * from './coinIds'
export {
  getCoingeckoUrl,
  getMarketChart,
  getOskaneStatsTokensInfo,
  getSmartMarketChart,
  getTokenInfo,
  marketChartTimeframes,
} from './marketClient'
export {
  getMarketChartQueryKey,
  getOskaneStatsTokenQueryKey,
  getOskaneStatsTokensQueryKey,
  getQueryCacheTime,
  getRefetchIntevalTime,
} from './marketQueries'
export * from './placeholderCharts'
export type { ChartPoint, PriceList, TokenInfo } from './schemas'
export * from './useMarketData'
