/** Anything else, such as a script or a file, must never be opened as a page. */
export function isWebAddress(url: string): boolean {
  try {
    return /^https?:$/.test(new URL(url).protocol)
  } catch {
    return false
  }
}

export const APP_SCHEME = 'nembra:'

/**
 * What becomes of an address that a page leads to. A page loads it itself, the wallet follows it, another app may
 * open it, or it stays shut.
 */
export type LinkKind = 'page' | 'wallet' | 'app' | 'shut'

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

export function kindOfLink(url: string): LinkKind {
  const scheme = /^[a-z][a-z\d+.-]*:/i.exec(url)?.[0].toLowerCase()
  return scheme ? (kinds[scheme] ?? 'app') : 'shut'
}
