/*
 * Hands out a ref for the view to be pictured and a function that captures it at the size of a tab
 * card. The picture is filed under the current tab's id, and the page's title goes to the same tab
 * in the store.
 */
import { useRef } from 'react'
import type { View } from 'react-native'
import { captureView } from '@/platform/capture'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectCurrentTabId } from '@/store/selectors/discoverySelectors'
import { updateTab } from '@/store/slices/discoverySlice'
import { tabPictures } from '@/store/tabPictures'
import { ERROR_EVENTS } from '@/types'
import { debug } from '@/utils/logger'
import { useInAppBrowser } from './InAppBrowserProvider'
import { useTabCardSize } from './useTabCardSize'

/** Keeps a small picture of the page for the list of tabs. */
export function useBrowserScreenshot() {
  const ref = useRef<View>(null)
  const { width, height } = useTabCardSize()
  const dispatch = useAppDispatch()
  const id = useAppSelector(selectCurrentTabId)
  const { images } = useApplicationSecurity()
  const { isDapp, navigationState } = useInAppBrowser()

  const performScreenshot = async () => {
    // Without a current tab there is nothing to file the title or picture under.
    if (!id) return
    // Done before the capture, so a failed picture doesn't cost the tab its title. A dApp's tab
    // keeps the title it has.
    if (!isDapp && navigationState?.title) dispatch(updateTab({ id, title: navigationState.title }))
    try {
      const picture = await captureView(ref, width, height)
      if (picture && images) tabPictures.set(images, id, picture)
    } catch (cause) {
      debug(ERROR_EVENTS.DAPP, 'No picture of the page', cause)
    }
  }
  return { ref, performScreenshot }
}
