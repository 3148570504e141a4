/*
 * Tells whether the site of a page is bookmarked and gives a function that switches this on or
 * off. Bookmarks and known dapps are read from the store, and each toggle dispatches a change
 * there, so the returned flag follows with the next render.
 */
import { DAppUtils } from '@/dapps/DAppUtils'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectAllDapps, selectBookmarkedDapps } from '@/store/selectors/discoverySelectors'
import { addBookmark, removeBookmark } from '@/store/slices/discoverySlice'
import { AnalyticsEvent } from '@/types'
import { URIUtils } from '@/utils/URIUtils'

/** A page counts as bookmarked when any page of its site is. */
export function useDappBookmarking(url?: string, name?: string) {
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const allDapps = useAppSelector(selectAllDapps)
  const bookmarked = useAppSelector(selectBookmarkedDapps)
  const existingBookmark = url ? DAppUtils.findDapp(bookmarked, url) : undefined

  const toggleBookmark = async () => {
    // Nothing happens without a valid address; `new URL` further down would throw on one.
    if (!url || !URIUtils.isValid(url)) return
    if (existingBookmark) {
      // The stored entry is handed over, not one built from `url`, since it may belong to another
      // page of the site.
      dispatch(removeBookmark(existingBookmark))
      track(AnalyticsEvent.DISCOVERY_BOOKMARK_REMOVED, { dapp: DAppUtils.withoutQuery(url) })
      return
    }
    const href = URIUtils.clean(url)
    const known = DAppUtils.findDapp(allDapps, url)
    if (known) {
      // Keeps what is known of the dapp, but points the bookmark at the page now open.
      dispatch(addBookmark({ ...known, href }))
      return
    }
    dispatch(
      addBookmark({
        name: name || new URL(url).host,
        href,
        desc: '',
        isCustom: true,
        createAt: Date.now(),
        amountOfNavigations: 1,
      }),
    )
    track(AnalyticsEvent.DISCOVERY_BOOKMARK_ADDED, { dapp: DAppUtils.withoutQuery(url) })
  }
  return { existingBookmark, isBookMarked: existingBookmark !== undefined, toggleBookmark }
}
