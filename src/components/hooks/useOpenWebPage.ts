import { useCallback, useContext } from 'react'
import { type InAppLink, InAppLinkContext } from '@/design/components/InAppLinkContext'
import { openLink } from '@/platform/links'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

/** In the app's own browser where it has one, else in the system's. */
export function useOpenWebPage() {
  const openInApp = useContext(InAppLinkContext)
  return useCallback(
    (link: InAppLink) => {
      if (openInApp) openInApp(link)
      else openLink(link.url).catch(cause => warn(ERROR_EVENTS.APP, 'Link not opened', cause))
    },
    [openInApp],
  )
}
