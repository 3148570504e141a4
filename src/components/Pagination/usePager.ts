import { useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/**
 * For a list that comes to rest on pages of one width. `pageWidth` must also be its key: with pages of another width it
 * would come to rest between two. Drawn anew, it opens at the page that was on view.
 */
export function usePager(pageWidth: number) {
  const [pageIdx, setPageIdx] = useState(0)
  const [start, setStart] = useState({ pageIdx, pageWidth })
  if (start.pageWidth !== pageWidth) setStart({ pageIdx, pageWidth })
  const pager = {
    horizontal: true,
    pagingEnabled: true,
    showsHorizontalScrollIndicator: false,
    scrollEventThrottle: 16,
    initialScrollIndex: start.pageWidth === pageWidth ? start.pageIdx : pageIdx,
    // Without them the list goes on to draw a thousand pages that nobody has turned to.
    getItemLayout: (_: unknown, index: number) => ({ length: pageWidth, offset: pageWidth * index, index }),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      setPageIdx(Math.max(0, Math.round(nativeEvent.contentOffset.x / pageWidth))),
  }
  return { pageIdx, pager }
}
