import { AppHubUrl } from '@/constants/endpoints'
import { FAVICON_SERVICE_URL } from '@/constants/settings'
import type { DiscoveryDApp } from '@/types'
import { URIUtils } from '@/utils/URIUtils'

const getAppHubIconUrl = (id: string): string => `${AppHubUrl}/imgs/${encodeURIComponent(id)}.png`

/** The address without query and fragment: they can hold a login, and are nobody else's business. */
function withoutQuery(url: string): string {
  const { origin, pathname } = new URL(url)
  return origin + pathname
}

function getFaviconUrl(url: string, size: 32 | 48 = 32): string {
  const site = URIUtils.isValid(url) ? encodeURIComponent(withoutQuery(url)) : ''
  return `${FAVICON_SERVICE_URL}?client=SOCIAL&type=FAVICON&fallback_opts=TYPE,SIZE,URL&size=${size}&url=${site}`
}

const getIconUrl = (
  { id, iconUri, href }: Pick<DiscoveryDApp, 'id' | 'iconUri' | 'href'>,
  size?: 32 | 48,
): string => (id ? getAppHubIconUrl(id) : iconUri || getFaviconUrl(href, size))

/** The catalogue's entry of the site that shows `url`: of several, the one with this very address. */
function findDapp(dapps: readonly DiscoveryDApp[], url: string): DiscoveryDApp | undefined {
  if (!URIUtils.isValid(url)) return undefined
  const site = URIUtils.getBaseURL(url)
  const ofSite = dapps.filter(({ href }) => URIUtils.isValid(href) && URIUtils.getBaseURL(href) === site)
  return ofSite.find(({ href }) => URIUtils.compareURLs(href, url)) ?? ofSite[0]
}

export const DAppUtils = { getAppHubIconUrl, getFaviconUrl, getIconUrl, withoutQuery, findDapp }
