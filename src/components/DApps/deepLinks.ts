import {
  findFocusedRoute,
  getStateFromPath,
  type NavigatorScreenParams,
  type ParamListBase,
  type PathConfigMap,
} from '@react-navigation/native'
import { Routes } from '@/constants/routes'
import { PRIMARY_WEB_DOMAIN, SECONDARY_WEB_DOMAIN } from '@/constants/settings'
import { isWebAddress, withoutLogin } from '@/platform/webAddress'
import { URIUtils } from '@/utils/URIUtils'

type Tabs = Record<string, NavigatorScreenParams<ParamListBase>>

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
  if (!isWebAddress(address)) throw new Error('No address of a web page')
  return withoutLogin(address)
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
export function stateOfLink(link: string, tabs: readonly string[] = Object.keys(linkableTabs)) {
  const prefix = prefixes.find(known => link.toLowerCase().startsWith(known))
  if (!prefix) return undefined
  const screens: PathConfigMap<Tabs> = Object.fromEntries(
    Object.entries(linkableTabs).filter(([tab]) => tabs.includes(tab)),
  )
  // What follows would become parameters of the screen, which only the wallet itself sets.
  const path = link.slice(prefix.length).replace(/[?#].*$/s, '')
  try {
    return getStateFromPath<{ TabStack: NavigatorScreenParams<Tabs> }>(path, {
      screens: { TabStack: { screens } },
    })
  } catch {
    return undefined
  }
}

/** The page that a link to the wallet's browser names. */
export function pageOfLink(link: string): string | undefined {
  const state = stateOfLink(link)
  const { name, params } = (state && findFocusedRoute(state)) ?? {}
  return name === Routes.BROWSER ? Object(params).url : undefined
}
