/*
 * Shows a web page between a URL bar and a bottom toolbar, with a notice in place of the page when
 * it can't be reached. The outer component puts the provider around the inner one, which takes the
 * script and the handlers for the page from that context and passes them to the web view. The web
 * view reports page changes, messages, links and scrolling back through them, and the toolbars
 * react to the shared state. Whether the page has failed is kept here, since only the layout
 * depends on it.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { UnreachablePage } from '@/components/DApps/UnreachablePage'
import { Layout } from '@/components/Layout/Layout'
import type { Routes } from '@/constants/routes'
import { DAppUtils } from '@/dapps/DAppUtils'
import { useI18nContext } from '@/i18n'
import { WebPage } from '@/platform/WebPage'
import { isWebAddress } from '@/platform/webAddress'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { AnalyticsEvent } from '@/types'
import { toTag } from '@/utils/toTag'
import { BrowserBottomBar } from './BrowserBottomBar'
import { InAppBrowserProvider, useInAppBrowser } from './InAppBrowserProvider'
import type { BrowserRouteParams } from './routeParams'
import { URLBar } from './URLBar'
import { useBrowserScreenshot } from './useBrowserScreenshot'
import { useOwnTab } from './useOwnTab'

/**
 * Separate from InAppBrowser because useInAppBrowser throws unless a provider is above the
 * component that calls it.
 */
function Browser() {
  const { url, ul, returnScreen } = useRoute<RouteProp<BrowserRouteParams, typeof Routes.BROWSER>>().params
  const { locale } = useI18nContext()
  const track = useAnalyticTracking()
  // The ref goes on the view around the page. That view has collapsable set to false, since
  // Android may otherwise flatten it away and leave no native view to capture.
  const { ref, performScreenshot } = useBrowserScreenshot()
  const isAddress = isWebAddress(url)
  // An address that is not a web address counts as failed from the first render. Later each
  // finished load sets this either way, so a page that loads after a failure removes the notice.
  const [hasFailed, setHasFailed] = useState(!isAddress)
  const { webviewRef, script, onNavigationStateChange, onMessage, onLink, onScroll } = useInAppBrowser()
  // The hook must run on every render, so an unusable address is passed as undefined instead of
  // skipping the call.
  useOwnTab(isAddress ? url : undefined)

  // Counts an opening only when it came with ul and a usable address. The query is cut off before
  // tracking, as it can carry data of the user.
  useEffect(() => {
    if (!ul || !isAddress) return
    track(AnalyticsEvent.DAPP_UNIVERSAL_LINK_INITIATED, { isUniversalLink: DAppUtils.withoutQuery(url) })
  }, [ul, url, isAddress, track])

  return (
    <Layout
      noBackButton
      noMargin
      safeAreaTestID="InAppBrowser"
      fixedHeader={
        <URLBar
          onBrowserNavigation={setHasFailed}
          onNavigate={performScreenshot}
          returnScreen={returnScreen}
        />
      }
      fixedBody={
        <View style={{ flex: 1 }}>
          {hasFailed ? <UnreachablePage testID="browser-error" /> : null}
          <View
            ref={ref}
            collapsable={false}
            // The page stays loaded under the notice.
            style={hasFailed ? { height: 0, overflow: 'hidden' } : { flex: 1 }}
          >
            <WebPage
              ref={webviewRef}
              url={url}
              script={script}
              language={toTag(locale)}
              onPage={onNavigationStateChange}
              onMessage={onMessage}
              onLink={onLink}
              onScroll={onScroll}
              onLoadEnd={load => setHasFailed(load.isFailed)}
              testID="browser-page"
            />
          </View>
        </View>
      }
      footer={<BrowserBottomBar />}
    />
  )
}

/**
 * Reads the address only to key the provider. A changed key unmounts the whole browser, so page
 * state, toolbars and pending requests do not carry over to the next address.
 */
export function InAppBrowser() {
  const { url } = useRoute<RouteProp<BrowserRouteParams, typeof Routes.BROWSER>>().params
  return (
    // A link or a notification gives another page to the browser that is open: it begins anew, in a tab of its own.
    <InAppBrowserProvider key={url}>
      <Browser />
    </InAppBrowserProvider>
  )
}
