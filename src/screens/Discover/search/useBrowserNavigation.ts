import { useCallback } from 'react'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { useVisitedUrls } from '@/components/DApps/useVisitedUrls'
import { URIUtils } from '@/utils/URIUtils'

export enum SearchError {
  ADDRESS_CANNOT_BE_REACHED = 0,
}

/** As the history keeps it, so that the page opened from there is the same tab. */
const withoutFinalSlash = (url: string): string => (new URL(url).pathname === '/' ? URIUtils.clean(url) : url)

/** Opens what a person typed, if it is an address. */
export function useBrowserNavigation() {
  const { navigateWithTab } = useBrowserTab()
  const { addVisitedUrl } = useVisitedUrls()
  const navigateToBrowser = useCallback(
    async (text: string): Promise<SearchError | undefined> => {
      // Lower-cases scheme and host only: a path in other letters is another page.
      const address = URIUtils.parseUrlSafe(text)
      if (address === undefined) return SearchError.ADDRESS_CANNOT_BE_REACHED
      const url = withoutFinalSlash(address)
      navigateWithTab({ url, title: url })
      void addVisitedUrl(url)
      return undefined
    },
    [navigateWithTab, addVisitedUrl],
  )
  return { navigateToBrowser }
}
