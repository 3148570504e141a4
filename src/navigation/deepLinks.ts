import { getStateFromPath, type NavigatorScreenParams, type PathConfigMap } from '@react-navigation/native'
import { Routes } from '@/constants/routes'
import { PRIMARY_WEB_DOMAIN, SECONDARY_WEB_DOMAIN } from '@/constants/settings'
import { URIUtils } from '@/utils/URIUtils'
import type { AnyRoutes } from './FeatureStack'

type Tabs = Record<string, NavigatorScreenParams<AnyRoutes>>

const prefixes = [
  `https://www.${PRIMARY_WEB_DOMAIN}/`,
  'nembra://',
  `https://${PRIMARY_WEB_DOMAIN}/`,
  `https://${SECONDARY_WEB_DOMAIN}/`,
  `https://www.${SECONDARY_WEB_DOMAIN}/`,
]

/** Anything else, such as a script, must never reach the browser through a link. */
function readPageAddress(segment: string): string {
  const address = URIUtils.decodeUrl_HACK(segment)
  if (!/^https?:$/.test(new URL(address).protocol)) throw new Error('No address of a web page')
  return address
}

/** Tabs that links lead to. One that the tab bar doesn't have is left out before a link is read. */
const linkableTabs = {
  NFTStack: { path: 'nfts', initialRouteName: Routes.NFTS, screens: { [Routes.NFTS]: '' } },
  [Routes.DISCOVER_STACK]: {
    path: 'discover',
    initialRouteName: Routes.DISCOVER,
    screens: {
      [Routes.DISCOVER]: '',
      [Routes.BROWSER]: {
        path: 'browser/:redirect?/:ul/:url',
        parse: { ul: () => true, url: readPageAddress },
      },
    },
  },
}

/** Where a link leads; nothing when that doesn't exist here, or the link is malformed. */
export function stateOfLink(link: string, tabs: readonly string[]) {
  const prefix = prefixes.find(known => link.toLowerCase().startsWith(known))
  if (!prefix) return undefined
  const screens: PathConfigMap<Tabs> = Object.fromEntries(
    Object.entries(linkableTabs).filter(([tab]) => tabs.includes(tab)),
  )
  try {
    return getStateFromPath<{ TabStack: NavigatorScreenParams<Tabs> }>(link.slice(prefix.length), {
      screens: { TabStack: { screens } },
    })
  } catch {
    return undefined
  }
}
