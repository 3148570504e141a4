/*
 * Gives visited pages and known dApps one shape, so that the search can list, compare and key them
 * alike through `addressOf` and `nameOf`.
 */
import type { DiscoveryDApp, VisitedUrl } from '@/types'
import { URIUtils } from '@/utils/URIUtils'

export enum HistoryUrlKind {
  DAPP = 'dapp',
  URL = 'url',
}

/**
 * `kind` tells the two apart; check it before reading `dapp` or `url`.
 */
export type HistoryUrl =
  { kind: HistoryUrlKind.DAPP; dapp: DiscoveryDApp } | { kind: HistoryUrlKind.URL; name: string; url: string }

export const asDapp = (dapp: DiscoveryDApp): HistoryUrl => ({ kind: HistoryUrlKind.DAPP, dapp })

export const addressOf = (item: HistoryUrl): string =>
  item.kind === HistoryUrlKind.DAPP ? item.dapp.href : item.url

export const nameOf = (item: HistoryUrl): string =>
  item.kind === HistoryUrlKind.DAPP ? item.dapp.name : item.name

/** The latest visit first. A page that is a known dApp's is shown as that dApp. */
export function mapHistoryUrls(
  visitedUrls: readonly VisitedUrl[],
  dApps: readonly DiscoveryDApp[],
): HistoryUrl[] {
  // Reversed because a later entry of a Map replaces an earlier one: if two dApps share a cleaned
  // address, the first in `dApps` wins. The copies matter, since `reverse` works in place.
  const known = new Map([...dApps].reverse().map(dapp => [URIUtils.clean(dapp.href), dapp]))
  return [...visitedUrls].reverse().map(({ href, name }) => {
    const dapp = known.get(URIUtils.clean(href))
    return dapp ? asDapp(dapp) : { kind: HistoryUrlKind.URL, name, url: href }
  })
}
