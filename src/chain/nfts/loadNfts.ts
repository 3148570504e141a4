/*
 * Loads the collections and NFTs of the selected account page by page from the indexer into the
 * store, and the collection registry beside them. Both list loaders hand a request and a store
 * step to `load`, which guards against a changed chain and keeps the loading flag and error. The
 * request step notes the list's change count and the store step compares it, so a change during a
 * load marks the list for another one. Records that are already known are kept and marked for
 * reading again, so names and pictures don't vanish on a reload.
 */
import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import {
  refreshNFTs,
  setCollectionRegistryInfo,
  setCollections,
  setNetworkingSideEffects,
  setNFTs,
  updateCollection,
} from '@/store/slices/nftSlice'
import type { AppThunk } from '@/store/types'
import { type CollectionRegistryEntry, ERROR_EVENTS, type Network, type NftCollection } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'
import { error, warn } from '@/utils/logger'
import { hasIndexer, type IndexerPage, MAX_PAGE_SIZE } from '../indexer'
import { NFT_PAGE_SIZE } from './limits'
import {
  getCollectionInfo,
  getContractAddresses,
  getNftsForContract,
  type IndexedNft,
  paginationOf,
} from './nftApi'
import {
  initCollectionMetadataFromRegistry,
  initCollectionMetadataWithoutRegistry,
  initialiseNFTMetadata,
  registryFields,
} from './records'

/**
 * Takes the place of an answer on a network without an indexer: the list becomes empty instead of
 * failing.
 */
const NOTHING = { data: [], pagination: { hasNext: false } }

const findEntry = (entries: readonly CollectionRegistryEntry[], address: string) =>
  entries.find(entry => AddressUtils.compareAddresses(entry.address, address))

/** The registry may answer after the first collections were listed: they get its names and pictures then. */
export const loadRegistry = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const network = selectSelectedNetwork(getState())
  if (!hasIndexer(network)) return
  try {
    const registryInfo = await getCollectionInfo(network.type)
    dispatch(setCollectionRegistryInfo({ network: network.type, registryInfo }))
    // The registry was stored under its own network type, which holds after a switch too; the
    // collections now in the store may belong to another chain.
    if (selectSelectedNetwork(getState()).genesis.id !== network.genesis.id) return
    for (const [currentAccountAddress, { collections }] of Object.entries(getState().nft.collections)) {
      for (const { address, name, fromRegistry } of collections) {
        // A collection that already has its registry fields is skipped.
        const entry = fromRegistry ? undefined : findEntry(registryInfo, address)
        if (!entry) continue
        const fields = registryFields(entry)
        // A name that is already known wins over the registry's; an empty one gives way to it.
        const collection = { ...fields, address, name: name || fields.name }
        dispatch(updateCollection({ currentAccountAddress, collection }))
      }
    }
  } catch (cause) {
    warn(ERROR_EVENTS.NFT, 'Collection registry not read', cause)
  }
}

interface Place {
  network: Network
  owner: string
}

/** The page to load, with the size that it is asked for in. */
function pageSize(page: number, held = 0): number {
  // The first page takes the place of all that is held: nobody who has scrolled down is thrown back.
  const pages = page === 0 ? Math.max(1, Math.ceil(held / NFT_PAGE_SIZE)) : 1
  // With 17 held, page 0 asks for 3 pages, which is 24 items. The size stays a multiple of
  // `NFT_PAGE_SIZE`, so that page 3 in the usual size goes on exactly where it ends. The indexer's
  // maximum is rounded down to whole pages for the same reason.
  return NFT_PAGE_SIZE * Math.min(pages, Math.floor(MAX_PAGE_SIZE / NFT_PAGE_SIZE))
}

/**
 * Loads for the selected account, and never fails. An answer that comes once another chain is selected is dropped:
 * its NFTs could not be sent from there.
 */
const load =
  <Answer>(
    request: (place: Place) => Promise<Answer>,
    store: (answer: Answer, place: Place) => void,
    log: typeof warn,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const owner = selectSelectedAccountOrNull(getState())?.address
    // Returns before the loading flag is set, so there is none to take back.
    if (!owner) return
    const network = selectSelectedNetwork(getState())
    const place = { network, owner }
    // Only the chain is compared. A change of the account needs no check, since the answer is
    // stored under the owner it was asked for.
    const isCurrent = () => selectSelectedNetwork(getState()).genesis.id === network.genesis.id
    dispatch(setNetworkingSideEffects({ isLoading: true }))
    try {
      const answer = await request(place)
      if (!isCurrent()) return
      store(answer, place)
      dispatch(setNetworkingSideEffects({ isLoading: false }))
    } catch (cause) {
      // A failure on a chain that was left must not show as an error of the one now selected.
      if (!isCurrent()) return
      log(ERROR_EVENTS.NFT, 'NFTs not loaded', cause)
      dispatch(setNetworkingSideEffects({ isLoading: false, error: String(cause) }))
    }
  }

/** One page of the collections of which the selected account holds something. */
export const loadCollections =
  (page: number, notAvailable: string): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // Reads the state anew on each call: `request` sees the list as it was before the answer,
    // `store` as it is after.
    const heldBy = (owner: string) => getState().nft.collections[HexUtils.normalize(owner)]
    // Shared by the two steps below. If it is 1 when the request starts and 2 when the answer
    // comes, the answer may be too old, and the list is marked again. Without a held list it is
    // undefined on both sides.
    let changes: number | undefined

    const request = async ({ network, owner }: Place) => {
      const held = heldBy(owner)
      changes = held?.changes
      return hasIndexer(network)
        ? getContractAddresses(network.type, owner, pageSize(page, held?.collections.length), page)
        : NOTHING
    }
    const store = (answer: IndexerPage<string>, { network, owner }: Place) => {
      const held = heldBy(owner)
      const registry = getState().nft.collectionRegistryInfo[network.type]
      const collections = answer.data.map((address): NftCollection => {
        // Looked up in the list as it is now, so that what was completed during the request is not
        // lost.
        const known = held?.collections.find(other => AddressUtils.compareAddresses(other.address, address))
        // What was read of it stays on view while it is read again.
        if (known) return { ...known, isOutdated: true }
        const entry = findEntry(registry, address)
        return entry
          ? initCollectionMetadataFromRegistry(address, entry)
          : initCollectionMetadataWithoutRegistry(address, notAvailable)
      })
      const collectionData = { collections, pagination: paginationOf(answer) }
      // Page 0 replaces the whole list, and that clears its change count. The refresh therefore
      // has to come after it, or the mark would be wiped out.
      dispatch(setCollections({ collectionData, currentAccountAddress: owner, isWhole: page === 0 }))
      // Something happened while the answer was on its way.
      if (page === 0 && held?.changes !== changes) dispatch(refreshNFTs({ accountAddress: owner }))
    }
    return dispatch(load(request, store, warn))
  }

/** One page of the selected account's NFTs in a collection. */
export const loadNFTsForCollection =
  (collectionAddress: string, page: number, isDark: boolean): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const heldBy = (owner: string) =>
      getState().nft.nfts[HexUtils.normalize(owner)]?.[HexUtils.normalize(collectionAddress)]
    let changes: number | undefined

    const request = async ({ network, owner }: Place) => {
      const held = heldBy(owner)
      changes = held?.changes
      // Counted from this collection's own NFTs, so a reload covers as many as were scrolled to.
      const size = pageSize(page, held?.nfts.length)
      return hasIndexer(network)
        ? getNftsForContract(network.type, collectionAddress, owner, size, page)
        : NOTHING
    }
    const store = (answer: IndexerPage<IndexedNft>, { owner: address }: Place) => {
      const held = heldBy(address)
      const nfts = answer.data.map(({ tokenId, contractAddress, owner }) => {
        // Built for known NFTs too, because its `id` is what they are found by.
        const fresh = initialiseNFTMetadata(tokenId, contractAddress, owner, isDark)
        const known = held?.nfts.find(({ id }) => id === fresh.id)
        // The old name and picture stay on view, while `updated: false` marks the NFT as still to
        // be read.
        return known ? { ...known, updated: false } : fresh
      })
      const pagination = paginationOf(answer)
      dispatch(setNFTs({ address, collectionAddress, nfts, pagination, isWhole: page === 0 }))
      if (page === 0 && held?.changes !== changes) dispatch(refreshNFTs({ accountAddress: address }))
    }
    return dispatch(load(request, store, error))
  }
