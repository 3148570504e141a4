/*
 * Holds the place of a day that is loading: a short bar for the heading and two full-width blocks
 * for entries. The last margin of 24 equals the gap above later headings.
 */
import { BaseSkeleton, type SkeletonLayout } from '@/design/components/BaseSkeleton'

const DAY: SkeletonLayout[] = [
  { key: 'date', width: 80, height: 20, marginBottom: 8 },
  { key: 'first', width: '100%', height: 72, borderRadius: 12, marginBottom: 8 },
  { key: 'second', width: '100%', height: 72, borderRadius: 12, marginBottom: 24 },
]

/** A day of history that is still to come. */
export const SkeletonActivityBox = () => (
  <BaseSkeleton layout={DAY} containerStyle={{ width: '100%' }} testID="SkeletonActivityBox" />
)
