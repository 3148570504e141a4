/*
 * Loads the price series of a token for the chosen timeframe and shares it, with the position of
 * the finger, with the chart below. Pressing a timeframe changes the days asked for and shows a
 * short loading state. A long base series is loaded alongside, and once it is there the remaining
 * timeframes are prepared in advance. As long as there is no series, a sample takes its place and
 * the flags passed to ChartView tell it so.
 */
import { useEffect, useMemo, useState } from 'react'
import { useSharedValue } from 'react-native-reanimated'
import { marketChartTimeframes } from '@/chain/market/marketClient'
import { BASE_DAYS } from '@/chain/market/marketQueries'
import { MOCK_LINE_CHART_DATA } from '@/chain/market/placeholderCharts'
import { useMarketChart, useSmartMarketChart } from '@/chain/market/useMarketData'
import { useMarketId } from '@/chain/market/useMarketId'
import { PressableWithUnderline } from '@/components/Inputs/PressableWithUnderline'
import { BaseView } from '@/design/components/BaseView'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { FungibleToken } from '@/types'
import { ChartCursorContext, NO_POINT } from './ChartCursor'
import { ChartView } from './ChartView'
import { prefetchTimeframes } from './prefetchTimeframes'

type Props = { token: FungibleToken }

const [firstTimeframe] = marketChartTimeframes
/** How long another timeframe shows that it is being changed to. */
const SWITCHING = 400

export function AssetChart({ token }: Props) {
  const id = useMarketId(token)
  const vs_currency = useAppSelector(selectCurrency)
  const [days, setDays] = useState(firstTimeframe?.value ?? 1)
  // Covers a switch whose data is already cached, which would otherwise swap the figures with no
  // sign of a change.
  const [isSwitching, setIsSwitching] = useState(false)
  const base = useMarketChart({ id, vs_currency, days: BASE_DAYS })
  const { data: series, isLoading } = useSmartMarketChart({ id, vs_currency, days })

  useEffect(() => {
    if (!isSwitching) return undefined
    // Runs from the moment the state turns true: a second press within this time does not start it
    // again.
    const timer = setTimeout(() => setIsSwitching(false), SWITCHING)
    return () => clearTimeout(timer)
  }, [isSwitching])

  const hasBase = base.data !== undefined
  useEffect(() => {
    // Waits for the base series because the others are cut from it; starting earlier would leave
    // them without their source.
    if (id && hasBase) void prefetchTimeframes({ id, vs_currency }, days)
  }, [id, vs_currency, days, hasBase])

  const change = (label: string) => {
    // The tabs report a label only, so the days are looked up; an unknown label falls back to one
    // day.
    setDays(marketChartTimeframes.find(timeframe => timeframe.label === label)?.value ?? 1)
    setIsSwitching(true)
  }
  // An empty series counts as none, so the chart is not asked to draw a line without points.
  const hasSeries = series !== undefined && series.length > 0
  const data = hasSeries ? series : MOCK_LINE_CHART_DATA
  const index = useSharedValue(NO_POINT)
  // Moving the finger changes index.value and not this object, so the chart is not rendered again
  // for each point.
  const cursor = useMemo(() => ({ data, index }), [data, index])
  return (
    <BaseView gap={12}>
      <ChartCursorContext value={cursor}>
        <ChartView
          token={token}
          isWithoutData={!hasSeries}
          isAwaited={isLoading || base.isLoading}
          isChartDataLoading={!hasSeries || isLoading || isSwitching}
        />
      </ChartCursorContext>
      <PressableWithUnderline data={marketChartTimeframes} onPress={change} />
    </BaseView>
  )
}
