import { PRIMARY_WEB_DOMAIN, SECONDARY_WEB_DOMAIN } from '@/constants/settings'

/** Anything else, such as a script or a file, must never be opened as a page. */
export function isWebAddress(url: string): boolean {
  try {
    return /^https?:$/.test(new URL(url).protocol)
  } catch {
    return false
  }
}

/**
 * The address without user name and password. They stand before the host and can pass for it: a "bank.example%2F"
 * there would hide whose page it is.
 */
export function withoutLogin(address: string): string {
  if (!address.includes('@')) return address
  try {
    const url = new URL(address)
    if (!url.username && !url.password) return address
    url.username = ''
    url.password = ''
    return url.href
  } catch {
    return address
  }
}

export const APP_SCHEME = 'nembra:'

const OWN_HOSTS = [PRIMARY_WEB_DOMAIN, SECONDARY_WEB_DOMAIN].flatMap(domain => [domain, `www.${domain}`])

/**
 * What becomes of an address that a page leads to. A page loads it itself, the wallet follows it, another app may
 * open it, or it stays shut. One of the wallet's own site may lead into the wallet, or be a page like others.
 */
export type LinkKind = 'page' | 'site' | 'wallet' | 'app' | 'shut'

/** The pages of a site, what they make themselves, and what reaches into the phone or starts any part of an app. */
const kinds: Record<string, LinkKind | undefined> = {
  'http:': 'page',
  'https:': 'page',
  'about:': 'page',
  'blob:': 'page',
  'wc:': 'wallet',
  [APP_SCHEME]: 'wallet',
  'file:': 'shut',
  'content:': 'shut',
  'intent:': 'shut',
  'javascript:': 'shut',
  'data:': 'shut',
  'filesystem:': 'shut',
}

function isOfOwnSite(url: string): boolean {
  try {
    return OWN_HOSTS.includes(new URL(url).hostname)
  } catch {
    return false
  }
}

export function kindOfLink(url: string): LinkKind {
  const scheme = /^[a-z][a-z\d+.-]*:/i.exec(url)?.[0].toLowerCase()
  if (!scheme) return 'shut'
  if (scheme === 'https:' && isOfOwnSite(url)) return 'site'
  return kinds[scheme] ?? 'app'
}
