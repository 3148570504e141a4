import { createSelector } from '@reduxjs/toolkit'
import type { NftCollectionPage, NftPage, NftPagination } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import type { RootState } from '../types'
import { selectSelectedAccount } from './accountSelectors'
import { createListSelector, NO_ITEMS } from './createListSelector'
import { selectSelectedNetwork } from './networkSelectors'

const { compareAddresses } = AddressUtils

const NO_PAGES: NftPagination = {
  totalElements: 0,
  totalPages: 0,
  countLimit: 0,
  hasNext: false,
  hasCount: false,
}
const NO_COLLECTIONS: NftCollectionPage = { collections: NO_ITEMS, pagination: NO_PAGES }
const NO_NFTS: NftPage = { nfts: NO_ITEMS, pagination: NO_PAGES }

const accountKey = (state: RootState) => HexUtils.normalize(selectSelectedAccount(state).address)
const networkType = (state: RootState) => selectSelectedNetwork(state).type
const addressArgument = (_state: RootState, address?: string) => address

export const selectAllNFTCollections = (state: RootState): NftCollectionPage | undefined =>
  state.nft.collections[accountKey(state)]

export const selectBlackListedAddresses = (state: RootState): string[] =>
  state.nft.blackListedCollections[networkType(state)]?.[accountKey(state)]?.addresses ?? NO_ITEMS

export const selectReportedAddresses = (state: RootState): string[] =>
  state.nft.reportedCollections[networkType(state)]?.[accountKey(state)]?.addresses ?? NO_ITEMS

const selectUnwantedAddresses = createSelector(
  [selectBlackListedAddresses, selectReportedAddresses],
  (hidden, reported) => new Set([...hidden, ...reported]),
)

/** Without hidden and reported ones. */
export const selectNftCollections = createSelector(
  [selectAllNFTCollections, selectUnwantedAddresses],
  (page, unwanted): NftCollectionPage =>
    page
      ? { ...page, collections: page.collections.filter(({ address }) => !unwanted.has(address)) }
      : NO_COLLECTIONS,
)

const selectHeldCollections = (state: RootState) => selectAllNFTCollections(state)?.collections ?? NO_ITEMS

export const selectNftCollectionsWithoutMetadata = createListSelector([selectHeldCollections], collections =>
  collections.filter(collection => !collection.updated),
)

export const selectCollectionRegistryInfo = (state: RootState) =>
  state.nft.collectionRegistryInfo[networkType(state)]

export const selectNftNetworkingSideEffects = createSelector(
  [(state: RootState) => state.nft.isLoading, (state: RootState) => state.nft.error],
  (isLoading, error) => ({ isLoading, error }),
)

export const selectCollectionListIsEmpty = (state: RootState): boolean =>
  !state.nft.error && !state.nft.isLoading && selectNftCollections(state).collections.length === 0

export const selectCollectionWithContractAddress = createSelector(
  [selectNftCollections, addressArgument],
  ({ collections }, address) => collections.find(collection => compareAddresses(collection.address, address)),
)

const selectNftsOfAccount = (state: RootState): Record<string, NftPage> | undefined =>
  state.nft.nfts[accountKey(state)]

export const selectAllNfts = createListSelector([selectNftsOfAccount], pages =>
  Object.values(pages ?? {}).flatMap(page => page.nfts),
)

export const selectAllVisibleNFTs = createListSelector(
  [selectAllNfts, selectUnwantedAddresses],
  (nfts, unwanted) => nfts.filter(({ address }) => !unwanted.has(HexUtils.normalize(address))),
)

export const selectAllNftsWithoutMetadata = createListSelector([selectAllNfts], nfts =>
  nfts.filter(nft => !nft.updated),
)

/** Nothing when the account's NFTs are known, but none of this collection. */
export const selectNFTsForCollection = (state: RootState, collectionAddress: string): NftPage | undefined => {
  const pages = selectNftsOfAccount(state)
  return pages ? pages[HexUtils.normalize(collectionAddress)] : NO_NFTS
}

export const selectNFTWithAddressAndTokenId = (
  state: RootState,
  collectionAddress: string,
  tokenId: string,
) => selectNFTsForCollection(state, collectionAddress)?.nfts.find(nft => nft.tokenId === tokenId)

export const selectBlackListedCollections = createListSelector(
  [selectHeldCollections, selectBlackListedAddresses],
  (collections, hidden) => collections.filter(({ address }) => hidden.includes(address)),
)

export const selectReportedCollections = createListSelector(
  [selectHeldCollections, selectReportedAddresses],
  (collections, reported) => collections.filter(({ address }) => reported.includes(address)),
)

export const selectBlacklistedCollectionByAddress = (state: RootState, address: string) =>
  selectBlackListedCollections(state).find(collection => compareAddresses(collection.address, address))

export const isBlacklistedCollection = (state: RootState, address: string): boolean =>
  selectBlackListedAddresses(state).some(hidden => compareAddresses(hidden, address))

export const isReportedCollection = (state: RootState, address: string): boolean =>
  selectReportedAddresses(state).some(reported => compareAddresses(reported, address))
