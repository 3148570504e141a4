import type { DiscoveryDApp } from '@/types'

export type DAppsSort = 'asc' | 'desc' | 'newest'

type Comparator = (a: DiscoveryDApp, b: DiscoveryDApp) => number

/** By character code, whatever the language. */
const byName: Comparator = (a, b) => {
  const [first, second] = [a.name.toLowerCase(), b.name.toLowerCase()]
  return Number(first > second) - Number(first < second)
}

/** An unreadable time is the oldest of all. */
const timeOf = ({ createAt }: DiscoveryDApp): number => new Date(createAt).getTime() || 0

const comparators: Record<DAppsSort, Comparator> = {
  asc: byName,
  desc: (a, b) => byName(b, a),
  newest: (a, b) => timeOf(b) - timeOf(a),
}

export const sortAppHubDapps = (sort: DAppsSort): Comparator => comparators[sort]
