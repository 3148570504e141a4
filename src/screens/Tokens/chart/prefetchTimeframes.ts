import { marketChartTimeframes } from '@/chain/market/marketClient'
import { BASE_DAYS, type PriceArgument, smartMarketChartQuery } from '@/chain/market/marketQueries'
import { queryClient } from '@/chain/queryClient'

/** Makes every tab of the chart show at once. The longest series is there already: the others are cut from it. */
export async function prefetchTimeframes(coin: PriceArgument, selectedDays: number): Promise<void> {
  for (const { value: days } of marketChartTimeframes) {
    if (days === selectedDays || days === BASE_DAYS) continue
    const { queryKey, queryFn, staleTime } = smartMarketChartQuery({ ...coin, days }, true)
    await queryClient.prefetchQuery({ queryKey, queryFn, staleTime })
  }
}
