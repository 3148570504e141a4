/*
 * Draws eight placeholder rows for a list that is still loading, each with a square picture and
 * two text lines of different length. The layout is a constant shared by all the rows.
 */
import { BaseSkeleton, type SkeletonLayout } from '@/design/components/BaseSkeleton'

const row: SkeletonLayout[] = [
  {
    flexDirection: 'row',
    alignItems: 'center',
    height: 84,
    children: [
      { width: 48, height: 48, borderRadius: 4 },
      {
        flex: 1,
        marginLeft: 12,
        gap: 8,
        children: [
          { width: '40%', height: 20 },
          { width: '20%', height: 10 },
        ],
      },
    ],
  },
]

export const ListSkeleton = () => (
  <>
    {Array.from({ length: 8 }, (_, index) => (
      <BaseSkeleton key={index} layout={row} />
    ))}
  </>
)
