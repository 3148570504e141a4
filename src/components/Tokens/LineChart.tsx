/*
 * Turns the values of a price series into one SVG path and draws it twice: closed and filled with
 * a gradient, then open as a stroke on top.
 */
import { memo, useId, useMemo } from 'react'
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg'
import type { ChartPoint } from '@/chain/market/schemas'
import { useTheme } from '@/design/theme/useTheme'
import { chartLine } from './chartLine'

type Props = {
  data: readonly ChartPoint[]
  width: number
  height: number
  gutter?: number
  /** 0 leaves only the area under the line. */
  lineWidth?: number
  /** How strong the area's colour is at the bottom. */
  lastOpacity?: number
}

/** A price series, to be looked at only. */
export const LineChart = memo(function LineChart({
  data,
  width,
  height,
  gutter = 20,
  lineWidth = 2,
  lastOpacity = 0.3,
}: Props) {
  const { colors } = useTheme()
  // An id per instance, so that each chart's fill refers to its own gradient.
  const gradient = useId()
  // Recomputed when data is a new array, even one with equal values.
  const line = useMemo(
    () =>
      chartLine(
        data.map(({ value }) => value),
        { width, height, gutter },
      ),
    [data, width, height, gutter],
  )
  // The area runs from the line's end down to the bottom, back to x 0 and shut: values 1 and 2 in
  // a 200 by 100 box with gutter 20 give "M0.0,80.0L200.0,20.0V100H0Z". Without values both paths
  // stay empty.
  return (
    <Svg width={width} height={height} aria-hidden>
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colors.graphGradient} stopOpacity={0.05} />
          <Stop offset="1" stopColor={colors.graphGradient} stopOpacity={lastOpacity} />
        </LinearGradient>
      </Defs>
      <Path d={line && `${line}V${height}H0Z`} fill={`url(#${gradient})`} />
      <Path d={line} stroke={colors.graphLine} strokeWidth={lineWidth} strokeLinejoin="round" fill="none" />
    </Svg>
  )
})
