/*
 * Fills the place of a row of dApps while it loads, with five columns of a square and a bar; what
 * doesn't fit the width is cut off.
 */
import { View } from 'react-native'
import { BaseSkeleton, type SkeletonLayout } from '@/design/components/BaseSkeleton'

/**
 * The squares are as large as a `DAppCard` gets, so little moves when the cards replace them.
 */
const cards: SkeletonLayout[] = [
  {
    flexDirection: 'row',
    gap: 16,
    children: ['first', 'second', 'third', 'fourth', 'fifth'].map(key => ({
      key,
      gap: 8,
      children: [
        { width: 72, height: 72, borderRadius: 8 },
        { width: 80, height: 10 },
      ],
    })),
  },
]

export const DAppsLoadingSkeleton = () => (
  <View style={{ overflow: 'hidden', paddingLeft: 16 }}>
    <BaseSkeleton layout={cards} testID="dapps-loading" />
  </View>
)
