import type { Ref } from 'react'

export interface PageState {
  url: string
  title: string
  canGoBack: boolean
  canGoForward: boolean
}

export interface PageMessage {
  data: string
  /** Of whoever sent it, which can be a frame inside the page. Sometimes no more than the origin. */
  url: string
}

export interface PageScroll {
  offset: number
  viewportHeight: number
  contentHeight: number
}

export interface WebPageHandle {
  load: (url: string) => void
  /** For an address that the page leads to. Until that one answers, the page keeps its own. */
  follow: (url: string) => void
  reload: () => void
  goBack: () => void
  goForward: () => void
  /** Posts to the page's window, but only if it shows a page of this origin by then. */
  post: (message: unknown, origin: string) => void
}

export interface WebPageProps {
  /** Where it starts. Only http and https are opened. */
  url: string
  /** Runs before the content of each page. A browser can't inject it: there the page itself has to load it. */
  script?: string
  language?: string
  onPage?: (state: PageState) => void
  onMessage?: (message: PageMessage) => void
  /** The end of each load. Where a browser keeps a page's address to itself, this gives the last one known. */
  onLoadEnd?: (load: { url: string; isFailed: boolean }) => void
  /**
   * An address that is no page's, or may lead into the wallet: the page leads to it, with or without a tap. False for
   * one that is only a page.
   */
  onLink?: (url: string) => boolean
  onScroll?: (scroll: PageScroll) => void
  testID?: string
  ref?: Ref<WebPageHandle>
}
