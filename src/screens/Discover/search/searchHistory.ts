/*
 * Decides when a text counts as a query and finds the pages and dApps that match it, sorted by
 * name.
 */
import type { DiscoveryDApp } from '@/types'
import { addressOf, asDapp, type HistoryUrl, HistoryUrlKind, nameOf } from './HistoryUrl'

const SHORTEST_QUERY = 2

/**
 * Spaces at the ends don't count: "a " has a trimmed length of 1 and is no query, "ab" is one.
 */
export const isQuery = (text: string): boolean => text.trim().length >= SHORTEST_QUERY

const sortHistoryItem = (a: HistoryUrl, b: HistoryUrl): number =>
  nameOf(a).toLowerCase().localeCompare(nameOf(b).toLowerCase())

/** Pages by name and address, dApps by name only. */
export function searchHistory(
  query: string,
  history: readonly HistoryUrl[],
  dApps: readonly DiscoveryDApp[],
): HistoryUrl[] {
  const wanted = query.toLowerCase()
  const has = (text: string) => text.toLowerCase().includes(wanted)
  const pages = history.filter(item => item.kind === HistoryUrlKind.URL)
  const known = new Map<string, HistoryUrl>()
  // One entry per address. The history's dApps come first and win; the rest of `dApps` fills in
  // those not visited.
  for (const item of [...history.filter(({ kind }) => kind === HistoryUrlKind.DAPP), ...dApps.map(asDapp)]) {
    const address = addressOf(item)
    if (!known.has(address)) known.set(address, item)
  }
  return [
    ...pages.filter(item => has(nameOf(item)) || has(addressOf(item))),
    ...[...known.values()].filter(item => has(nameOf(item))),
  ].sort(sortHistoryItem)
}
