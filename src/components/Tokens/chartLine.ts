export interface ChartBox {
  width: number
  height: number
  /** Room above the highest and below the lowest point. */
  gutter: number
}

/** Where each value stands, from edge to edge. Equal values lie in the middle. */
export function chartPositions(values: readonly number[], { width, height, gutter }: ChartBox) {
  const lowest = Math.min(...values)
  const range = Math.max(...values) - lowest
  return values.map((value, index) => ({
    x: values.length > 1 ? (index / (values.length - 1)) * width : 0,
    y: range > 0 ? height - gutter - ((value - lowest) / range) * (height - 2 * gutter) : height / 2,
  }))
}

/** The path of a line through the values. */
export function chartLine(values: readonly number[], box: ChartBox): string {
  const points = chartPositions(values, box).map(({ x, y }) => `${x.toFixed(1)},${y.toFixed(1)}`)
  return points.length > 0 ? `M${points.join('L')}` : ''
}
