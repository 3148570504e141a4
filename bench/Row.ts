export interface Row {
  name: string
  measured: number
  /** The row fails above it. */
  budget: number
  /** Without one it is a ratio. */
  unit?: 'ms'
}
