import { z } from 'zod'
import { LONGEST_WORD } from '@/chainkit/amount'
import { type RouteName, Routes } from '@/constants/routes'
import type { PushTap } from '@/platform/push'
import { isWebAddress, withoutLogin } from '@/platform/webAddress'
import type { TabName } from './tabs'

const address = z.string().regex(/^0x[0-9a-f]{40}$/i)
const none = z.object({}).transform(() => undefined)

/**
 * What a notification may open, and in which tab. Whoever can send one must not get further than the user's
 * eyes: nothing here sends, signs, connects, resets, or shows a secret.
 */
const openable: Partial<Record<RouteName, [tab: TabName, params: z.ZodType<object | undefined>]>> = {
  [Routes.HOME]: ['HomeStack', none],
  [Routes.MANAGE_TOKEN]: ['HomeStack', none],
  [Routes.SWAP]: ['HomeStack', none],
  [Routes.DISCOVER]: ['DiscoverStack', none],
  [Routes.DISCOVER_FAVOURITES]: ['DiscoverStack', none],
  [Routes.BROWSER]: [
    'DiscoverStack',
    z.object({ url: z.string().refine(isWebAddress).transform(withoutLogin) }),
  ],
  [Routes.NFTS]: ['NFTStack', none],
  [Routes.NFT_COLLECTION_DETAILS]: ['NFTStack', z.object({ collectionAddress: address })],
  [Routes.NFT_DETAILS]: [
    'NFTStack',
    z.object({ collectionAddress: address, nftTokenId: z.string().regex(/^\d+$/).max(LONGEST_WORD) }),
  ],
  [Routes.HISTORY]: ['HistoryStack', none],
  [Routes.SETTINGS]: ['SettingsStack', none],
  [Routes.SETTINGS_GENERAL]: ['SettingsStack', none],
  [Routes.SETTINGS_NOTIFICATIONS]: ['SettingsStack', none],
  [Routes.SETTINGS_CONTACTS]: ['SettingsStack', none],
  [Routes.SETTINGS_ABOUT]: ['SettingsStack', none],
}

const payload = z.object({ route: z.string(), navParams: z.string().optional() })

/** Where a tapped notification leads: nowhere unless all of it is sound. */
export function notificationTarget({ launchURL, additionalData }: PushTap) {
  const { data } = payload.safeParse(additionalData)
  // The system has opened the address already.
  if (launchURL || !data || !Object.hasOwn(openable, data.route)) return undefined
  const route = data.route as RouteName
  const [tab, schema] = openable[route]!
  try {
    return { tab, route, params: schema.parse(JSON.parse(data.navParams || '{}')) }
  } catch {
    return undefined
  }
}
