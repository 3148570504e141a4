/*
 * Works out a token's change over a day and writes it as signed text.
 */
import type { ChartPoint } from '@/chain/market/schemas'
import { AnimationUtils } from '@/utils/AnimationUtils'

/** In percent: along the chart, else as the market tells it. */
export function dailyChange(chart: readonly ChartPoint[] | undefined, fromMarket: number | null | undefined) {
  const first = chart?.[0]?.value
  const last = chart?.at(-1)?.value
  // A chart from 2 to 3 gives 50. A zero or missing end value falls through to the market's
  // figure, which also avoids dividing by zero.
  return first && last ? ((last - first) / first) * 100 : (fromMarket ?? 0)
}

export const dailyChangeText = (change: number, locale: string): string =>
  (change >= 0 ? '+' : '') + AnimationUtils.numberToPercentWorklet(change, { precision: 2, locale })
