import type { RefObject } from 'react'

/** Moves one row of a list from outside. */
export type SwipeHandle = {
  /** Moves the row to the left by so many points. */
  open: (distance: number) => void
  close: () => void
}

/** The rows of one list by their keys; the list owns it: `useRef(new Map())`. */
export type SwipeableItemRefs = RefObject<Map<string, SwipeHandle>>

export function closeRows({ current }: SwipeableItemRefs, { except }: { except?: string } = {}): void {
  for (const [key, handle] of current) if (key !== except) handle.close()
}

/** Where a row that was let go comes to rest: at the point that it was heading for. */
export function restingPoint(distance: number, velocity: number, snapPoints: readonly number[]): number {
  const HEADING = 0.1
  const aim = distance + velocity * HEADING
  return [0, ...snapPoints].reduce((best, point) =>
    Math.abs(point - aim) < Math.abs(best - aim) ? point : best,
  )
}
