import { useCallback } from 'react'
import { withoutLogin } from '@/platform/webAddress'
import { useAppDispatch } from '@/store/hooks'
import { selectTabs } from '@/store/selectors/discoverySelectors'
import { deleteVisitedUrl, setVisitedUrl } from '@/store/slices/browserSlice'
import type { AppThunk } from '@/store/types'
import type { BrowserTab } from '@/types'
import { URIUtils } from '@/utils/URIUtils'

/** What an open page of the same site is called; a tab that has shown none yet is titled with its address. */
function siteTitle(tabs: readonly BrowserTab[], url: string): string | undefined {
  const site = URIUtils.getBaseURL(url)
  return tabs.find(({ href, title }) => URIUtils.getBaseURL(href) === site && !URIUtils.isValid(title))?.title
}

const recordVisit =
  (address: string): AppThunk =>
  (dispatch, getState) => {
    const url = withoutLogin(address)
    const { host, search } = new URL(url)
    dispatch(
      setVisitedUrl({
        name: siteTitle(selectTabs(getState()), url) || host,
        href: search ? url : URIUtils.clean(url),
        desc: '',
        isCustom: true,
        createAt: Date.now(),
        amountOfNavigations: 1,
      }),
    )
  }

/** The pages that the user opened. */
export function useVisitedUrls() {
  const dispatch = useAppDispatch()
  const addVisitedUrl = useCallback(
    async (url: string) => {
      if (URIUtils.isValid(url) && (await URIUtils.isValidBrowserUrl(url))) dispatch(recordVisit(url))
    },
    [dispatch],
  )
  /** Forgets the whole site. */
  const removeVisitedUrl = useCallback((url: string) => void dispatch(deleteVisitedUrl(url)), [dispatch])
  return { addVisitedUrl, removeVisitedUrl }
}
