import { useState } from 'react'

/** For a pager whose pages have got another width: drawn anew, it opens at the page that was on view. */
export function useStartPage(pageIdx: number, pageWidth: number) {
  const [start, setStart] = useState({ pageIdx, pageWidth })
  if (start.pageWidth === pageWidth) return start.pageIdx
  setStart({ pageIdx, pageWidth })
  return pageIdx
}
