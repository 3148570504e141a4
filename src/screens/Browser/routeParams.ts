import type { RouteName, Routes } from '@/constants/routes'

export interface BrowserParams {
  url: string
  /** Opened by a link from outside. */
  ul?: boolean
  /** Where the way back leads, if not to where the browser was opened. */
  returnScreen?: RouteName
}

export type BrowserRouteParams = {
  [Routes.BROWSER]: BrowserParams
  [Routes.DISCOVER_TABS_MANAGER]: undefined
}
