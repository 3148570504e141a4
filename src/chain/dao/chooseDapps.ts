import dayjs from 'dayjs'
import type { DiscoveryDApp } from '@/types'
import type { AppRoundShare } from './allocationRounds'
import type { MossbayDaoDApp } from './mossbayDapps'

const MONTHS_NEW = 3
const MOST_NEW = 15
/** Shown when none is new. */
const MOST_LATEST = 10

/** The catalogue's dApps that are in the round, the largest share first. */
export function trendingDapps(
  featured: readonly DiscoveryDApp[],
  shares: readonly AppRoundShare[],
): DiscoveryDApp[] {
  return shares
    .flatMap(({ app, share, unallocatedShare }) => {
      const dapp = featured.find(({ mossbayDaoId }) => mossbayDaoId === app)
      return dapp ? { dapp, percentage: share + unallocatedShare } : []
    })
    .sort((a, b) => b.percentage - a.percentage)
    .map(({ dapp }) => dapp)
}

/** The catalogue's dApps by the age of their apps in the DAO, the latest first. */
export function newDapps(
  featured: readonly DiscoveryDApp[],
  active: readonly MossbayDaoDApp[],
  now: number,
): DiscoveryDApp[] {
  const linked = featured
    .flatMap(dapp => {
      const app = active.find(({ id }) => id === dapp.mossbayDaoId)
      return app ? { dapp, createdAt: Number(app.createdAtTimestamp) * 1000 } : []
    })
    .sort((a, b) => b.createdAt - a.createdAt)
  const threshold = dayjs(now).subtract(MONTHS_NEW, 'month').valueOf()
  const recent = linked.filter(({ createdAt }) => createdAt > threshold)
  const chosen = recent.length > 0 ? recent.slice(0, MOST_NEW) : linked.slice(0, MOST_LATEST)
  return chosen.map(({ dapp }) => dapp)
}
