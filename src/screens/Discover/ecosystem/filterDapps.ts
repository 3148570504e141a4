/*
 * Narrows a list of dApps to one category by their tags, ignoring case, and returns a new array in
 * the same order.
 */
import type { MossbayDaoDApp } from '@/chain/dao/mossbayDapps'
import type { DiscoveryDApp } from '@/types'

export enum DAppType {
  ALL = 'all',
  SUSTAINABILTY = 'sustainability',
  NFT = 'NFT',
  DAPPS = 'DAPPS',
}

/** `daoApps`: those that take part in the DAO. Only they count as sustainable. */
export function filterDapps(
  dapps: readonly DiscoveryDApp[],
  filter: DAppType,
  daoApps: readonly MossbayDaoDApp[],
): DiscoveryDApp[] {
  const daoIds = new Set(daoApps.map(({ id }) => id.toLowerCase()))
  return dapps.filter(({ tags = [], mossbayDaoId }) => {
    // `wanted` must be in lower case, since only the tag is lowered: `has('nft')` finds a tag
    // "NFT", `has('NFT')` would find none.
    const has = (wanted: string) => tags.some(tag => tag.toLowerCase() === wanted)
    if (filter === DAppType.SUSTAINABILTY) {
      return has('sustainability') && mossbayDaoId !== undefined && daoIds.has(mossbayDaoId.toLowerCase())
    }
    if (filter === DAppType.NFT) return has('nft')
    return filter === DAppType.ALL || !(has('nft') || has('sustainability'))
  })
}
