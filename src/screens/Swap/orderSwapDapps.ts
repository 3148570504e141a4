import type { DiscoveryDApp } from '@/types'

/** The bookmarked ones first, known by their names. */
export function orderSwapDapps(
  dapps: readonly DiscoveryDApp[],
  bookmarked: readonly DiscoveryDApp[],
): DiscoveryDApp[] {
  const names = new Set(bookmarked.map(({ name }) => name))
  return [...dapps].sort(
    (a, b) => Number(names.has(b.name)) - Number(names.has(a.name)) || a.name.localeCompare(b.name),
  )
}
