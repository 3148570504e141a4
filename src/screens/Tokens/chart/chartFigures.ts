import type { ChartPoint } from '@/chain/market/schemas'

// Those marked as worklets run on the UI thread: each stays complete in itself.

/** The price under the finger, else the latest one. */
export function shownPrice(data: readonly ChartPoint[], index: number): number {
  'worklet'
  return data[index < 0 ? data.length - 1 : index]?.value ?? 0
}

/** In percent, from the first point to the one under the finger, else over the whole series. */
export function relativeChange(data: readonly ChartPoint[], index: number): number {
  'worklet'
  const open = data[0]?.value
  const close = data[index < 0 ? data.length - 1 : index]?.value
  return open && close !== undefined ? ((close - open) / open) * 100 : 0
}

export function pointDate(timestamp: number, languageTag: string | undefined): string {
  'worklet'
  return new Date(timestamp).toLocaleString(languageTag, {
    weekday: 'short',
    day: 'numeric',
    month: 'short',
    year: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    hourCycle: 'h23',
  })
}

/** The point nearest to this place on a chart of that width. */
export function pointAt(x: number, width: number, count: number): number {
  const index = Math.round((x / width) * (count - 1))
  return Math.max(0, Math.min(count - 1, index))
}
