/*
 * Hands the height at which the sheet stands to the rule that decides whether its list may scroll.
 */
import { useState } from 'react'
import { useScrollableList } from './useScrollableList'

type Options = { data: readonly unknown[] | undefined; snapPoints: readonly string[] }

/** Couples a sheet with the list inside it. */
export function useScrollableBottomSheet({ data, snapPoints }: Options) {
  // Starts at the first snap point. With two of them the list stays still until the sheet reports
  // index 1; with one, index 0 is already the last.
  const [snapIndex, handleSheetChangePosition] = useState(0)
  const { isListScrollable, viewabilityConfig, onViewableItemsChanged } = useScrollableList(
    data,
    snapIndex,
    snapPoints.length,
  )
  const flatListScrollProps = { scrollEnabled: isListScrollable, viewabilityConfig, onViewableItemsChanged }
  return { flatListScrollProps, handleSheetChangePosition }
}
