interface Box {
  width: number
  height: number
  /** Room above the highest and below the lowest point. */
  gutter: number
}

/** The path of a line through the values, from edge to edge. A flat line runs through the middle. */
export function chartLine(values: readonly number[], { width, height, gutter }: Box): string {
  const lowest = Math.min(...values)
  const range = Math.max(...values) - lowest
  const x = (index: number) => (values.length > 1 ? (index / (values.length - 1)) * width : 0)
  const y = (value: number) =>
    range > 0 ? height - gutter - ((value - lowest) / range) * (height - 2 * gutter) : height / 2
  const points = values.map((value, index) => `${x(index).toFixed(1)},${y(value).toFixed(1)}`)
  return points.length > 0 ? `M${points.join('L')}` : ''
}
