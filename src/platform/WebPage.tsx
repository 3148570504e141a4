import { useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import { WebView } from 'react-native-webview'
import type { WebPageProps } from './WebPage.types'
import { isWebAddress, kindOfLink, withoutLogin } from './webAddress'

// As script text, JSON needs no more than these two characters escaped.
const literal = (value: unknown): string =>
  JSON.stringify(value)
    .replace(/\u2028/g, '\\u2028')
    .replace(/\u2029/g, '\\u2029')

const run = (script: string): string => `${script};true`

const leadTo = (url: string): string => run(`location.href=${literal(url)}`)

const ANYTHING = ['*']

/** A page of the web, which fills its parent. */
export function WebPage({
  url,
  script,
  language,
  onPage,
  onMessage,
  onLoadEnd,
  onLink,
  onScroll,
  testID,
  ref,
}: WebPageProps) {
  const view = useRef<WebView<object>>(null)
  const [address, setAddress] = useState(() => withoutLogin(url))
  // The system ends the process of a page that takes too much memory. What is left of the view stays white.
  const [crashes, setCrashes] = useState(0)
  const startAgain = () => setCrashes(count => count + 1)

  useImperativeHandle(
    ref,
    () => ({
      load: given => {
        if (!isWebAddress(given)) return
        const next = withoutLogin(given)
        // The view loads only a source that differs from the one it was last given.
        if (next === address) view.current?.injectJavaScript(leadTo(next))
        else setAddress(next)
      },
      follow: next => {
        if (isWebAddress(next)) view.current?.injectJavaScript(leadTo(withoutLogin(next)))
      },
      reload: () => view.current?.reload(),
      goBack: () => view.current?.goBack(),
      goForward: () => view.current?.goForward(),
      // The script runs in whatever page is shown by then. That page may replace any function of its window, but
      // never its `location`: another site's page must not even see the message.
      post: (message, origin) =>
        view.current?.injectJavaScript(
          run(
            `if(location.origin===${literal(origin)})setTimeout(function(){window.postMessage(${literal(message)},${literal(origin)})},1)`,
          ),
        ),
    }),
    [address],
  )

  if (!isWebAddress(address)) return null
  return (
    <WebView<object>
      key={crashes}
      ref={view}
      testID={testID}
      source={{ uri: address, headers: language ? { 'Accept-Language': language } : undefined }}
      // What isn't on this list the library hands to the system, without a question.
      originWhitelist={ANYTHING}
      onShouldStartLoadWithRequest={({ url: next, isTopFrame }) => {
        const kind = kindOfLink(next)
        if (kind === 'page') return true
        // An advertisement must not ask the wallet in the name of the page around it. Android tells of no frames.
        const isFromFrame = isTopFrame === false
        const isFollowed = kind === 'app' || (kind !== 'shut' && !isFromFrame) ? onLink?.(next) : false
        return kind === 'site' && !isFollowed
      }}
      injectedJavaScriptBeforeContentLoaded={script && run(script)}
      allowsInlineMediaPlayback
      setSupportMultipleWindows={false}
      onContentProcessDidTerminate={startAgain}
      onRenderProcessGone={startAgain}
      renderError={() => <View />}
      onNavigationStateChange={page => onPage?.({ ...page, url: withoutLogin(page.url) })}
      onMessage={({ nativeEvent: { data, url: sender } }) => onMessage?.({ data, url: sender })}
      onLoadEnd={({ nativeEvent }) => onLoadEnd?.({ url: nativeEvent.url, isFailed: 'code' in nativeEvent })}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement, contentSize } }) =>
        onScroll?.({
          offset: contentOffset.y,
          viewportHeight: layoutMeasurement.height,
          contentHeight: contentSize.height,
        })
      }
    />
  )
}
