import type { MossbayDaoDAppMetadata } from '@/chain/dao/mossbayDapps'
import { MOSSBAY_DAO_GOVERNANCE_URL } from '@/constants/settings'
import { isWebAddress } from '@/platform/webAddress'
import { URIUtils } from '@/utils/URIUtils'
import { localDaoDAppsMetadata } from './localDaoDApps'

interface Card {
  /** The address of a picture, or one that the application holds. */
  banner?: string | number
  href: string
}

const toSource = (banner?: string | number) =>
  typeof banner === 'string' ? URIUtils.convertUriToUrl(banner) : banner

/** What an app's card shows and opens; nothing when nobody knows the app. Anyone can write such metadata. */
export function daoCard(name: string, live?: MossbayDaoDAppMetadata): Card | undefined {
  const local = localDaoDAppsMetadata.find(known => known.name === name)
  if (!live) {
    return local && { banner: toSource(local.nembra.banner), href: local.external_url }
  }
  const href = URIUtils.convertHttpToHttps(live.external_url?.trim() ?? '')
  return {
    banner: toSource(live.nembra?.banner || local?.nembra.banner || live.banner || local?.banner),
    href: isWebAddress(href) ? href : `${MOSSBAY_DAO_GOVERNANCE_URL}/apps`,
  }
}
