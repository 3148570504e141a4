/*
 * Caches NFT collections and the NFTs in them by account, and keeps registry entries and the
 * user's hidden and reported collections by network. Loaded pages are merged into what is held,
 * unless a page is marked as whole and replaces it. refreshNFTs raises a change counter on the
 * held lists; a partial page carries that counter over and a whole page drops it, so a remaining
 * counter means the list is still due for a full load. Account keys go through HexUtils.normalize
 * on writing and on reading, which keeps both sides on the same entry.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import {
  type CollectionRegistryEntry,
  NETWORK_TYPE,
  type Nft,
  type NftCollection,
  type NftCollectionPage,
  type NftPage,
} from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { mergeArrays, mergeNftCollections } from '@/utils/mergeArrays'

/** Network type to normalised account address to collection addresses. */
export type MarkedCollections = Record<NETWORK_TYPE, Record<string, { addresses: string[] }>>

export interface NftState {
  collectionRegistryInfo: Record<NETWORK_TYPE, CollectionRegistryEntry[]>
  /** By normalised account address. */
  collections: Record<string, NftCollectionPage>
  /** By normalised account address, then by normalised collection address. */
  nfts: Record<string, Record<string, NftPage>>
  blackListedCollections: MarkedCollections
  reportedCollections: MarkedCollections
  isLoading: boolean
  error?: string
}

/**
 * Takes a function rather than a value so that each network type gets an array or object of its
 * own instead of sharing one.
 */
const perNetwork = <T>(make: () => T): Record<NETWORK_TYPE, T> => ({
  [NETWORK_TYPE.MAIN]: make(),
  [NETWORK_TYPE.TEST]: make(),
  [NETWORK_TYPE.SOLO]: make(),
  [NETWORK_TYPE.OTHER]: make(),
})

export const initialStateNft: NftState = {
  collectionRegistryInfo: perNetwork(() => []),
  collections: {},
  nfts: {},
  blackListedCollections: perNetwork(() => ({})),
  reportedCollections: perNetwork(() => ({})),
  isLoading: true,
  error: undefined,
}

/**
 * Finds the list of marked addresses and creates the missing levels on the way, so it must be
 * given a draft. The returned array is the one in the state, and callers have to change it in
 * place for the change to be kept.
 */
function markedAddresses(marked: MarkedCollections, network: NETWORK_TYPE, accountAddress: string): string[] {
  const account = HexUtils.normalize(accountAddress)
  marked[network] ??= {}
  marked[network][account] ??= { addresses: [] }
  return marked[network][account].addresses
}

export const NftSlice = createSlice({
  name: 'nft',
  initialState: initialStateNft,
  reducers: {
    setCollections: (
      state,
      {
        payload,
      }: PayloadAction<{
        collectionData: NftCollectionPage
        currentAccountAddress: string
        /** The page takes the place of the whole list. */
        isWhole?: boolean
      }>,
    ) => {
      const account = HexUtils.normalize(payload.currentAccountAddress)
      const { collections, pagination } = payload.collectionData
      const held = state.collections[account]
      // A whole page is merged into an empty list, so collections the account no longer has
      // disappear; a partial page adds to what earlier pages brought.
      const stored = payload.isWhole ? [] : (held?.collections ?? [])
      // The entry is rebuilt, so the change counter has to be copied by hand. With changes at 2, a
      // partial page leaves it at 2, while a whole page writes an entry without it.
      state.collections[account] = {
        collections: mergeNftCollections(stored, collections),
        pagination,
        ...(!payload.isWhole && held?.changes && { changes: held.changes }),
      }
    },
    updateCollection: (
      state,
      {
        payload,
      }: PayloadAction<{
        currentAccountAddress: string
        collection: Partial<NftCollection> & Pick<NftCollection, 'address'>
      }>,
    ) => {
      const page = state.collections[HexUtils.normalize(payload.currentAccountAddress)]
      const stored = page?.collections.find(({ address }) =>
        AddressUtils.compareAddresses(address, payload.collection.address),
      )
      // The stored spelling of the address is put last and wins over the one in the payload. A
      // collection that is not held is left out, not inserted.
      if (stored) Object.assign(stored, payload.collection, { address: stored.address })
    },
    setCollectionRegistryInfo: (
      state,
      { payload }: PayloadAction<{ registryInfo: CollectionRegistryEntry[]; network: NETWORK_TYPE }>,
    ) => {
      state.collectionRegistryInfo[payload.network] = payload.registryInfo
    },
    toggleBlackListCollection: (
      state,
      {
        payload,
      }: PayloadAction<{
        network: NETWORK_TYPE
        collection: Pick<NftCollection, 'address'>
        accountAddress: string
      }>,
    ) => {
      const { address } = payload.collection
      const addresses = markedAddresses(state.blackListedCollections, payload.network, payload.accountAddress)
      if (!addresses.includes(address)) {
        addresses.push(address)
        return
      }
      const kept = addresses.filter(hidden => hidden !== address)
      // The array is emptied and refilled in place, since assigning the filtered copy to the
      // variable would not reach the state. Toggling x in [x, y] leaves [y], and toggling it again
      // gives [y, x].
      addresses.splice(0, addresses.length, ...kept)
    },
    /** A report is never taken back. */
    reportCollection: (
      state,
      {
        payload,
      }: PayloadAction<{ network: NETWORK_TYPE; collectionAddress: string; accountAddress: string }>,
    ) => {
      const addresses = markedAddresses(state.reportedCollections, payload.network, payload.accountAddress)
      if (!addresses.includes(payload.collectionAddress)) addresses.push(payload.collectionAddress)
    },
    setNFTs: (
      state,
      { payload }: PayloadAction<NftPage & { address: string; collectionAddress: string; isWhole?: boolean }>,
    ) => {
      const account = HexUtils.normalize(payload.address)
      const collection = HexUtils.normalize(payload.collectionAddress)
      state.nfts[account] ??= {}
      const held = state.nfts[account][collection]
      const stored = payload.isWhole ? [] : (held?.nfts ?? [])
      // Works as in setCollections, with the change counter kept for partial pages only. Pages are
      // merged by id, whereas updateNFT and removeNFT look an NFT up by tokenId.
      state.nfts[account][collection] = {
        nfts: mergeArrays(stored, payload.nfts, 'id'),
        pagination: payload.pagination,
        ...(!payload.isWhole && held?.changes && { changes: held.changes }),
      }
    },
    updateNFT: (
      state,
      {
        payload,
      }: PayloadAction<{
        address: string
        collectionAddress: string
        nft: Partial<Nft> & Pick<Nft, 'tokenId'>
      }>,
    ) => {
      const ofAccount = state.nfts[HexUtils.normalize(payload.address)]
      const page = ofAccount?.[HexUtils.normalize(payload.collectionAddress)]
      const stored = page?.nfts.find(nft => nft.tokenId === payload.nft.tokenId)
      // The given fields overwrite the stored ones and the others stay. Nothing happens when the
      // account, the collection or the token has not been loaded.
      if (stored) Object.assign(stored, payload.nft)
    },
    /** At once, when it has been sent: the indexer will only know later. */
    removeNFT: (
      state,
      { payload }: PayloadAction<{ address: string; collectionAddress: string; tokenId: string }>,
    ) => {
      const ofAccount = state.nfts[HexUtils.normalize(payload.address)]
      const page = ofAccount?.[HexUtils.normalize(payload.collectionAddress)]
      if (page) page.nfts = page.nfts.filter(({ tokenId }) => tokenId !== payload.tokenId)
    },
    setNetworkingSideEffects: (state, { payload }: PayloadAction<{ isLoading: boolean; error?: string }>) => {
      state.isLoading = payload.isLoading
      // Written even when the payload has no error, so reporting a new load also clears the
      // message of the last one.
      state.error = payload.error
    },
    /**
     * Something came or went, or may have, for all accounts when none is named: each list stays on view until it
     * has been loaded anew.
     */
    refreshNFTs: (state, { payload }: PayloadAction<{ accountAddress?: string }>) => {
      const { accountAddress } = payload
      // An account may have NFTs but no collection list, or the reverse, so the keys of both are
      // joined. The set holds an account found in both once, which makes its counters rise by 1
      // and not by 2.
      const accounts =
        accountAddress === undefined
          ? new Set([...Object.keys(state.collections), ...Object.keys(state.nfts)])
          : [HexUtils.normalize(accountAddress)]
      for (const account of accounts) {
        const lists = [state.collections[account], ...Object.values(state.nfts[account] ?? {})]
        // A missing counter starts at 1. It is a number and not a flag so that a second change
        // during a reload is still visible, as a step from 1 to 2. The collection list may be
        // absent and is then skipped.
        for (const list of lists) if (list) list.changes = (list.changes ?? 0) + 1
      }
    },
    // Empties what was loaded and returns to the loading state. Registry entries and the hidden
    // and reported marks stay, unlike with resetNftState.
    clearNFTCache: state => {
      state.collections = {}
      state.nfts = {}
      state.isLoading = true
      delete state.error
    },
    resetNftState: () => initialStateNft,
  },
})

export const {
  setCollections,
  updateCollection,
  setCollectionRegistryInfo,
  toggleBlackListCollection,
  reportCollection,
  setNFTs,
  updateNFT,
  removeNFT,
  setNetworkingSideEffects,
  refreshNFTs,
  clearNFTCache,
  resetNftState,
} = NftSlice.actions
