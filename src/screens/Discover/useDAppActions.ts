import { useCallback } from 'react'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { useVisitedUrls } from '@/components/DApps/useVisitedUrls'
import { useNotifications } from '@/components/Notifications/NotificationsContext'
import { useCameraPermissions } from '@/components/QRCode/useCameraPermissions'
import { DAppUtils } from '@/dapps/DAppUtils'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppDispatch } from '@/store/hooks'
import { addNavigationToDApp } from '@/store/slices/discoverySlice'
import { AnalyticsEvent, type DiscoveryDApp, ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'

/** Counting at once would redraw the lists while the browser opens. */
const COUNT_AFTER_MS = 1000

const ignore = () => undefined

/** The one way in which the lists open a dApp. */
export function useDAppActions() {
  const dispatch = useAppDispatch()
  const track = useAnalyticTracking()
  const { navigateWithTab } = useBrowserTab()
  const { addVisitedUrl } = useVisitedUrls()
  const { increaseDappCounter } = useNotifications()
  const { checkPermissions } = useCameraPermissions({ onCanceled: ignore })

  const onDAppPress = useCallback(
    async ({ href, name, isCustom = false, mossbayDaoId }: DiscoveryDApp) => {
      track(AnalyticsEvent.DISCOVERY_USER_OPENED_DAPP, { url: DAppUtils.withoutQuery(href) })
      if (mossbayDaoId) {
        increaseDappCounter(mossbayDaoId)
        // These apps reward photographed deeds, and can't ask by themselves. They open without a camera too.
        await checkPermissions().catch(cause => warn(ERROR_EVENTS.DAPP, 'Camera not asked for', cause))
      }
      void addVisitedUrl(href)
      setTimeout(() => dispatch(addNavigationToDApp({ href, isCustom })), COUNT_AFTER_MS)
      navigateWithTab({ url: href, title: name })
    },
    [dispatch, track, increaseDappCounter, navigateWithTab, addVisitedUrl, checkPermissions],
  )
  return { onDAppPress }
}
