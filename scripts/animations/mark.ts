import { curve, type Json } from './lottie'

/** The app's mark in its own units: a wave that reads as an N, with a coin in its pocket. */
export const MARK = { width: 1319, height: 826, stroke: 180, coin: { x: 944.25, y: 346.3, radius: 112 } }

const ROUND = 0.5523

/** The centre line of the wave, from the foot at the left to the top at the right. */
export function markLine(): Json {
  const edge = MARK.stroke / 2
  const radius = (MARK.width - MARK.stroke) / 4
  const top = edge + radius
  const bottom = MARK.height - edge - radius
  const [left, middle, right] = [edge, edge + 2 * radius, edge + 4 * radius]
  const bend = radius * ROUND
  return curve([
    { point: [left, MARK.height - edge] },
    { point: [left, top], after: [0, -bend] },
    { point: [left + radius, edge], before: [-bend, 0], after: [bend, 0] },
    { point: [middle, top], before: [0, -bend] },
    { point: [middle, bottom], after: [0, bend] },
    { point: [middle + radius, MARK.height - edge], before: [-bend, 0], after: [bend, 0] },
    { point: [right, bottom], before: [0, bend] },
    { point: [right, edge] },
  ])
}
