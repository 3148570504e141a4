import { createContext, useContext } from 'react'
import type { SharedValue } from 'react-native-reanimated'
import type { ChartPoint } from '@/chain/market/schemas'

/** Without a finger on the chart. */
export const NO_POINT = -1

export interface ChartCursor {
  /** What is drawn. */
  data: readonly ChartPoint[]
  /** The point under the finger. */
  index: SharedValue<number>
}

export const ChartCursorContext = createContext<ChartCursor | undefined>(undefined)

export function useChartCursor(): ChartCursor {
  const cursor = useContext(ChartCursorContext)
  if (!cursor) throw new Error('Only within a ChartCursorContext')
  return cursor
}
