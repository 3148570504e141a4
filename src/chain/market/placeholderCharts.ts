import type { ChartPoint } from './schemas'

/** A flat line. */
export const DEFAULT_LINE_CHART_DATA: ChartPoint[] = Array.from({ length: 13 }, (_, timestamp) => ({
  timestamp,
  value: 1,
}))

const HOUR = 3_600_000
const FIRST = { timestamp: 1683032421633, value: 0.019349861570659335 }
const LAST = { timestamp: 1683117062000, value: 0.01854461381874342 }
const HOURS = 24

/** A day of a coin that lost a little, with some movement on the way. */
export const MOCK_LINE_CHART_DATA: ChartPoint[] = Array.from({ length: HOURS + 1 }, (_, hour) => {
  if (hour === 0) return FIRST
  if (hour === HOURS) return LAST
  const progress = hour / HOURS
  const movement = 0.12 * Math.sin(progress * Math.PI) * Math.sin(hour * 1.7)
  return {
    timestamp: FIRST.timestamp + hour * HOUR,
    value: FIRST.value + (LAST.value - FIRST.value) * (progress + movement),
  }
})
