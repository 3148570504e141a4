/*
 * Reads the selected account's NFTs and collections and works out which are hidden, reported or
 * lacking metadata. Loaded pages are stored by normalised account address, while the hidden and
 * reported addresses are stored by network type first and then by account. Visible lists are the
 * loaded ones minus the hidden addresses; the metadata selectors work on everything loaded.
 * Whether an NFT is being sent comes from the pending activities instead, which are already
 * limited to the selected account and network.
 */
import { createSelector } from '@reduxjs/toolkit'
import {
  ActivityType,
  type NETWORK_TYPE,
  type NftCollectionPage,
  type NftPage,
  type NftPagination,
} from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import type { RootState } from '../types'
import { selectSelectedAccount } from './accountSelectors'
import { selectActivitiesWithoutFinality } from './activitySelectors'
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
/**
 * Shared constants: a reader of an account without data gets the same object at each call and
 * isn't drawn again for it.
 */
const NO_COLLECTIONS: NftCollectionPage = { collections: NO_ITEMS, pagination: NO_PAGES }
const NO_NFTS: NftPage = { nfts: NO_ITEMS, pagination: NO_PAGES }

/**
 * The store is keyed by normalised addresses, so the account's own spelling could miss its entry.
 */
const accountKey = (state: RootState) => HexUtils.normalize(selectSelectedAccount(state).address)
const networkType = (state: RootState) => selectSelectedNetwork(state).type
const addressArgument = (_state: RootState, address?: string) => address

/**
 * Undefined while no page is stored for the account. Hidden collections are still in it.
 */
export const selectAllNFTCollections = (state: RootState): NftCollectionPage | undefined =>
  state.nft.collections[accountKey(state)]

/** Of any account, selected or not. */
export const getBlackListedAddresses = (state: RootState, network: NETWORK_TYPE, account: string): string[] =>
  state.nft.blackListedCollections[network]?.[HexUtils.normalize(account)]?.addresses ?? NO_ITEMS

export const selectBlackListedAddresses = (state: RootState): string[] =>
  getBlackListedAddresses(state, networkType(state), selectSelectedAccount(state).address)

export const selectReportedAddresses = (state: RootState): string[] =>
  state.nft.reportedCollections[networkType(state)]?.[accountKey(state)]?.addresses ?? NO_ITEMS

/** Without the hidden ones. A reported one is hidden too, until the user shows it again. */
export const selectNftCollections = createSelector(
  [selectAllNFTCollections, selectBlackListedAddresses],
  (page, hidden): NftCollectionPage =>
    page
      ? { ...page, collections: page.collections.filter(({ address }) => !hidden.includes(address)) }
      : NO_COLLECTIONS,
)

const selectHeldCollections = (state: RootState) => selectAllNFTCollections(state)?.collections ?? NO_ITEMS

/**
 * Hidden collections are included. `isOutdated` brings back one that was already updated, so that
 * its metadata is fetched again.
 */
export const selectNftCollectionsWithoutMetadata = createListSelector([selectHeldCollections], collections =>
  collections.filter(({ updated, isOutdated }) => !updated || isOutdated),
)

export const selectCollectionRegistryInfo = (state: RootState) =>
  state.nft.collectionRegistryInfo[networkType(state)]

/**
 * Memoized because the result is a new object: built at each call, it would look like a change to
 * its readers even with both values the same.
 */
export const selectNftNetworkingSideEffects = createSelector(
  [(state: RootState) => state.nft.isLoading, (state: RootState) => state.nft.error],
  (isLoading, error) => ({ isLoading, error }),
)

/**
 * While loading or after an error the answer is false, whatever is stored. Otherwise the visible
 * collections decide, so an account with all its collections hidden counts as empty.
 */
export const selectCollectionListIsEmpty = (state: RootState): boolean =>
  !state.nft.error && !state.nft.isLoading && selectNftCollections(state).collections.length === 0

/**
 * Searches the visible collections only; `selectHeldCollection` finds a hidden one too.
 */
export const selectCollectionWithContractAddress = createSelector(
  [selectNftCollections, addressArgument],
  ({ collections }, address) => collections.find(collection => compareAddresses(collection.address, address)),
)

/**
 * The account's pages, keyed by normalised collection address.
 */
const selectNftsOfAccount = (state: RootState): Record<string, NftPage> | undefined =>
  state.nft.nfts[accountKey(state)]

export const selectAllNfts = createListSelector([selectNftsOfAccount], pages =>
  Object.values(pages ?? {}).flatMap(page => page.nfts),
)

/**
 * An NFT is hidden through its collection: its contract address, normalised, is looked up among
 * the hidden ones.
 */
export const selectAllVisibleNFTs = createListSelector(
  [selectAllNfts, selectBlackListedAddresses],
  (nfts, hidden) => nfts.filter(({ address }) => !hidden.includes(HexUtils.normalize(address))),
)

export const selectAllNftsWithoutMetadata = createListSelector([selectAllNfts], nfts =>
  nfts.filter(nft => !nft.updated),
)

/** Nothing when the account's NFTs are known, but none of this collection. */
export const selectNFTsForCollection = (state: RootState, collectionAddress: string): NftPage | undefined => {
  const pages = selectNftsOfAccount(state)
  // An account with no entry at all gets the empty page, so undefined arises only once the account
  // has an entry that lacks this collection. Callers need `?.` for that case.
  return pages ? pages[HexUtils.normalize(collectionAddress)] : NO_NFTS
}

export const selectNFTWithAddressAndTokenId = (
  state: RootState,
  collectionAddress: string,
  tokenId: string,
) => selectNFTsForCollection(state, collectionAddress)?.nfts.find(nft => nft.tokenId === tokenId)

/** Whether the selected account has sent it, and the chain hasn't decided yet. */
export const selectIsNftPending = (state: RootState, collectionAddress: string, tokenId: string): boolean =>
  selectActivitiesWithoutFinality(state).some(
    activity =>
      activity.type === ActivityType.TRANSFER_NFT &&
      activity.tokenId === tokenId &&
      compareAddresses(activity.contractAddress, collectionAddress),
  )

/**
 * Only loaded collections can appear here. A hidden address whose collection isn't loaded is
 * missing from the result, though `isBlacklistedCollection` still reports it.
 */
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

/** Whether hidden or not. */
export const selectHeldCollection = (state: RootState, address: string) =>
  selectHeldCollections(state).find(collection => compareAddresses(collection.address, address))

/**
 * Tests the list of addresses itself, so it also answers for a collection that isn't loaded,
 * unlike `selectBlacklistedCollectionByAddress`.
 */
export const isBlacklistedCollection = (state: RootState, address: string): boolean =>
  selectBlackListedAddresses(state).some(hidden => compareAddresses(hidden, address))

export const isReportedCollection = (state: RootState, address: string): boolean =>
  selectReportedAddresses(state).some(reported => compareAddresses(reported, address))
