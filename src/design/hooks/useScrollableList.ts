import { useCallback, useState } from 'react'

type Viewable = { viewableItems: readonly unknown[] }

// A row counts once all of it shows. The list takes no other object later.
const viewabilityConfig = { itemVisiblePercentThreshold: 100 }

/** A list scrolls at the sheet's last height, and only when some row is out of sight. */
export function useScrollableList(
  data: readonly unknown[] | undefined,
  snapIndex: number,
  snapPointsLength: number,
) {
  const [visibleRows, setVisibleRows] = useState<number>()
  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: Viewable) => setVisibleRows(viewableItems.length),
    [],
  )
  const isAtLastHeight = snapIndex === snapPointsLength - 1
  const hasHiddenRows = visibleRows === undefined || visibleRows < (data?.length ?? 0)
  return { isListScrollable: isAtLastHeight && hasHiddenRows, viewabilityConfig, onViewableItemsChanged }
}
