/** One dApp of the catalogue, or one page that the user bookmarked or visited. */
export interface DiscoveryDApp {
  id?: string
  name: string
  href: string
  desc: string
  tags?: string[]
  createAt: number | string
  /** Absent on catalogue entries. */
  isCustom?: boolean
  amountOfNavigations?: number
  mossbayDaoId?: string
  iconUri?: string
  image?: string
  isNembraSupported?: boolean
}

export type VisitedUrl = DiscoveryDApp

export interface ConnectedDiscoveryApp {
  name: string
  /** Host name of the app. */
  href: string
  connectedTime: number
}

export interface BrowserTab {
  id: string
  href: string
  title: string
  /** A screenshot as data URI, of earlier versions: pictures have entries of their own. */
  preview?: string
}
