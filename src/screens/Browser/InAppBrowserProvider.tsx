/*
 * Holds the state that one open browser shares among its page, URL bar, toolbar and menu. Page
 * changes come in from the web view, have their title cleaned, go to the request handler and then
 * into state, from where the components read them. Messages from the page go to a PageRequests
 * object that lives as long as the provider and answers through the web view's ref. All browsers
 * share one request line, so each tells it when it is hidden and takes itself off when it closes.
 */
import { useIsFocused } from '@react-navigation/native'
import {
  createContext,
  type ReactNode,
  type RefObject,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { useFetchFeaturedDApps } from '@/chain/dapps/useFetchFeaturedDApps'
import { usePageLinks } from '@/components/DApps/usePageLinks'
import { DAppUtils } from '@/dapps/DAppUtils'
import { PageRequests } from '@/dapps/PageRequests'
import { createProviderScript } from '@/dapps/providerScript'
import { requestLine } from '@/dapps/RequestLine'
import { useI18nContext } from '@/i18n'
import { getPackageInfo } from '@/platform/packageInfo'
import type { PageMessage, PageScroll, PageState, WebPageHandle } from '@/platform/WebPage.types'
import { withoutLogin } from '@/platform/webAddress'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectFeaturedDapps } from '@/store/selectors/discoverySelectors'
import { strangersText } from '@/utils/strangersText'
import { toTag } from '@/utils/toTag'
import { followScroll, initialToolbars } from './toolbarMotion'

interface InAppBrowserContext {
  webviewRef: RefObject<WebPageHandle | null>
  script: string
  /** The page on view; none before the first one is known. */
  navigationState?: PageState
  /** Whether the page is one of a dApp that the hub knows. */
  isDapp: boolean
  showToolbars: boolean
  /** For an address that the user chose: what its pages ask is heard again, whoever asked too much before. */
  openAddress: (url: string) => void
  /** For the user's own button. A page that reloads itself begins nothing anew. */
  reload: () => void
  onNavigationStateChange: (page: PageState) => void
  onMessage: (message: PageMessage) => void
  onLink: (url: string) => boolean
  onScroll: (scroll: PageScroll) => void
}

/**
 * The undefined default is what lets the hook below tell a missing provider from a real value.
 */
const Context = createContext<InAppBrowserContext | undefined>(undefined)

export function useInAppBrowser(): InAppBrowserContext {
  const value = useContext(Context)
  if (!value) throw new Error('useInAppBrowser must be used within a InAppBrowserProvider')
  return value
}

/** What the page of this one browser asks. Several can be open, in as many tabs of the application. */
function usePageRequests(webviewRef: RefObject<WebPageHandle | null>) {
  const track = useAnalyticTracking()
  // The requests object below is created once and would keep the first render's track for good. It
  // calls through this ref instead, which is renewed on every render.
  const latestTrack = useRef(track)
  latestTrack.current = track
  // A lazy initial state makes exactly one object for each mounted browser; a new one on each
  // render would lose what the page has already asked.
  const [requests] = useState(
    () =>
      new PageRequests({
        line: requestLine,
        // The ref is read when the reply is ready, which can be long after the question. If the
        // web view is gone by then, the reply is dropped.
        post: (reply, origin) => webviewRef.current?.post(reply, origin),
        track: (event, properties) => latestTrack.current(event, properties),
      }),
  )
  const isFocused = useIsFocused()
  // Runs on mount as well as on each change of focus, so the line knows from the start whether
  // this browser is on view.
  useEffect(() => requestLine.setHidden(requests, !isFocused), [requests, isFocused])
  // Kept apart from the effect above: as its cleanup, this would take the requests off the line at
  // each change of focus and not just at the end.
  useEffect(() => () => requestLine.remove(requests), [requests])
  return requests
}

export function InAppBrowserProvider({ children }: { children: ReactNode }) {
  const { locale } = useI18nContext()
  const webviewRef = useRef<WebPageHandle>(null)
  const requests = usePageRequests(webviewRef)
  const [navigationState, setNavigationState] = useState<PageState>()
  const onLink = usePageLinks(requests.asker, page => webviewRef.current?.follow(page))
  const [toolbars, setToolbars] = useState(initialToolbars)
  useFetchFeaturedDApps()
  const featured = useAppSelector(selectFeaturedDapps)

  const onNavigationStateChange = useCallback(
    (shown: PageState) => {
      // The page chooses its own title, so it is cleaned once here, before either the requests or
      // the interface can show it. The address is passed on as it came.
      const page = { ...shown, title: strangersText(withoutLogin(shown.title)) }
      requests.showPage(page)
      setNavigationState(page)
    },
    [requests],
  )
  // Only a change of address brings the toolbars back. A new title for the same address leaves
  // them as the scrolling put them.
  const url = navigationState?.url
  // biome-ignore lint/correctness/useExhaustiveDependencies: each new page starts with its address on view.
  useEffect(() => setToolbars(held => ({ ...held, areShown: true })), [url])

  // Depends on toolbars.areShown and not on the whole toolbar state. A scroll that changes only
  // the other values therefore keeps the same context object, and the consumers are not rendered
  // again for every scroll event.
  const context = useMemo(
    () => ({
      webviewRef,
      script: createProviderScript({ language: toTag(locale), integrity: getPackageInfo() }),
      navigationState,
      isDapp: url !== undefined && DAppUtils.findDapp(featured, url) !== undefined,
      showToolbars: toolbars.areShown,
      // The welcome comes before the load, so that the first requests of the new page are already
      // heard.
      openAddress: (href: string) => {
        requests.asker.welcome()
        webviewRef.current?.load(href)
      },
      reload: () => {
        requests.asker.welcome()
        webviewRef.current?.reload()
      },
      onNavigationStateChange,
      onMessage: requests.hear,
      onLink,
      // Scroll events can arrive faster than renders, so each one builds on the latest held state
      // and not on that of the last render.
      onScroll: (scroll: PageScroll) => setToolbars(held => followScroll(held, scroll)),
    }),
    [locale, navigationState, url, featured, toolbars.areShown, onNavigationStateChange, onLink, requests],
  )
  return <Context.Provider value={context}>{children}</Context.Provider>
}
