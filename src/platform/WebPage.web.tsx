import { useEffect, useImperativeHandle, useRef, useState } from 'react'
import { z } from 'zod'
import type { PageState, WebPageProps } from './WebPage.types'
import { isWebAddress, withoutLogin } from './webAddress'

/** Pages that were made for the frame tell these about themselves. Others can be looked at, no more. */
const reportSchema = z.discriminatedUnion('nembraFrame', [
  z.object({ nembraFrame: z.literal('message'), data: z.string() }),
  z.object({
    nembraFrame: z.literal('page'),
    url: z.string(),
    title: z.string(),
    canGoBack: z.boolean(),
    canGoForward: z.boolean(),
  }),
  z.object({ nembraFrame: z.literal('link'), url: z.string() }),
  z.object({
    nembraFrame: z.literal('scroll'),
    offset: z.number(),
    viewportHeight: z.number(),
    contentHeight: z.number(),
  }),
])

const originOf = (url: string): string => new URL(url).origin

/** The wallet's own origin is never framed: such a page could read everything that the wallet keeps. */
const canFrame = (url: string): boolean => isWebAddress(url) && originOf(url) !== window.location.origin

const unknownPage = (url: string): PageState => ({ url, title: '', canGoBack: false, canGoForward: false })

export function WebPage({ url, onPage, onMessage, onLoadEnd, onLink, onScroll, testID, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  // Later addresses are set on the frame itself, which keeps its history that way.
  const [first] = useState(() => withoutLogin(url))
  const known = useRef(first)
  /** Where the page led, until something of that has come. */
  const followed = useRef<string>(undefined)
  const listeners = useRef({ onPage, onMessage, onLink, onScroll })
  useEffect(() => {
    listeners.current = { onPage, onMessage, onLink, onScroll }
  })

  useEffect(() => {
    const hear = ({ source, origin, data }: MessageEvent) => {
      const page = frame.current?.contentWindow
      const report = source && source === page ? reportSchema.safeParse(data).data : undefined
      if (report?.nembraFrame === 'message') listeners.current.onMessage?.({ data: report.data, url: origin })
      if (report?.nembraFrame === 'link') listeners.current.onLink?.(report.url)
      if (report?.nembraFrame === 'scroll') listeners.current.onScroll?.(report)
      // A page may say where on its own site it is, but not that it is another site.
      if (report?.nembraFrame === 'page' && isWebAddress(report.url) && originOf(report.url) === origin) {
        known.current = withoutLogin(report.url)
        listeners.current.onPage?.({ ...report, url: known.current })
      }
    }
    window.addEventListener('message', hear)
    return () => window.removeEventListener('message', hear)
  }, [])

  useEffect(() => {
    if (canFrame(first)) listeners.current.onPage?.(unknownPage(first))
  }, [first])

  useImperativeHandle(ref, () => {
    const command = (nembraFrame: 'back' | 'forward') =>
      frame.current?.contentWindow?.postMessage({ nembraFrame }, '*')
    return {
      load: given => {
        if (!frame.current || !canFrame(given)) return
        const next = withoutLogin(given)
        known.current = next
        followed.current = undefined
        frame.current.src = next
        listeners.current.onPage?.(unknownPage(next))
      },
      follow: given => {
        if (!frame.current || !canFrame(given)) return
        followed.current = withoutLogin(given)
        frame.current.src = followed.current
      },
      reload: () => frame.current?.contentWindow?.location.replace(known.current),
      goBack: () => command('back'),
      goForward: () => command('forward'),
      post: (message, origin) => frame.current?.contentWindow?.postMessage(message, origin),
    }
  }, [])

  const endLoad = () => {
    if (followed.current && followed.current !== known.current) {
      known.current = followed.current
      onPage?.(unknownPage(known.current))
    }
    followed.current = undefined
    onLoadEnd?.({ url: known.current, isFailed: false })
  }

  if (!canFrame(first)) return null
  return (
    <iframe
      ref={frame}
      src={first}
      title={first}
      data-testid={testID}
      // Without the right to steer the window that it lies in.
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
      onLoad={endLoad}
      style={{ flex: 1, border: 0, width: '100%', backgroundColor: 'white' }}
    />
  )
}
