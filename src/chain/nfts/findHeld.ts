/*
 * Asks the chain whether the selected account holds a collection or one NFT, and lists what is
 * held but not yet in the store. Bare records go in first, so that a view has something to open;
 * `completeCollection` and `completeNft` then fill them in the background. What is already listed
 * stays as it is, so a repeated call adds no second record.
 */
import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import {
  selectAllNFTCollections,
  selectCollectionRegistryInfo,
  selectHeldCollection,
  selectNFTWithAddressAndTokenId,
} from '@/store/selectors/nftSelectors'
import { refreshNFTs, setCollections, setNFTs } from '@/store/slices/nftSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS, type NftPagination } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { warn } from '@/utils/logger'
import { type CompletionContext, completeCollection, completeNft } from './completeNfts'
import { getNftBalanceOf, getOwnerOf } from './nftApi'
import {
  initCollectionMetadataFromRegistry,
  initCollectionMetadataWithoutRegistry,
  initialiseNFTMetadata,
} from './records'

export interface WantedNft {
  collectionAddress: string
  tokenId?: string
}

/**
 * For a list that no page has been loaded of: it promises no next page and no count.
 */
const UNKNOWN: NftPagination = {
  totalElements: 0,
  totalPages: 0,
  countLimit: 0,
  hasNext: false,
  hasCount: false,
}

const { compareAddresses } = AddressUtils

/**
 * Lists a collection, and one of its NFTs, that something outside the lists leads to: they may lie many pages
 * down. False when the selected account doesn't hold it. Fails when the chain can't tell.
 */
export const findHeld =
  (
    { collectionAddress, tokenId }: WantedNft,
    context: CompletionContext,
    isDark: boolean,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { morvek, notAvailable } = context
    const owner = selectSelectedAccountOrNull(getState())?.address
    const { genesis } = selectSelectedNetwork(getState())
    // Not false, which would say that the account doesn't hold it.
    if (!owner || morvek.genesis.id !== genesis.id) throw new Error('The chain is about to change')
    // One NFT is held when its owner on the chain is the account; a whole collection when the
    // balance is above zero.
    const isHeld = tokenId
      ? compareAddresses(await getOwnerOf(tokenId, collectionAddress, morvek), owner)
      : Number(await getNftBalanceOf(owner, collectionAddress, morvek)) > 0
    // Read again, since the account or network may have been switched while the chain was asked.
    const isCurrent =
      selectSelectedNetwork(getState()).genesis.id === genesis.id &&
      selectSelectedAccountOrNull(getState())?.address === owner
    // Here true doesn't mean that it is held: the answer belongs to a selection that was left, and
    // nothing is listed for it.
    if (!isCurrent) return true
    if (!isHeld) return false

    // Nobody awaits these completions, so a failure has to end here as a warning instead of an
    // unhandled rejection.
    const quietly = (work: Promise<void>) =>
      work.catch(cause => warn(ERROR_EVENTS.NFT, 'Not all of an NFT was read', cause))
    if (!selectHeldCollection(getState(), collectionAddress)) {
      const entry = selectCollectionRegistryInfo(getState()).find(({ address }) =>
        compareAddresses(address, collectionAddress),
      )
      const collection = entry
        ? initCollectionMetadataFromRegistry(collectionAddress, entry)
        : initCollectionMetadataWithoutRegistry(collectionAddress, notAvailable)
      // Pages that were loaded before keep their pagination, so that scrolling can go on from
      // them.
      const pagination = selectAllNFTCollections(getState())?.pagination ?? UNKNOWN
      dispatch(
        setCollections({
          currentAccountAddress: owner,
          collectionData: { collections: [collection], pagination },
        }),
      )
      // The list around it is still to be loaded.
      dispatch(refreshNFTs({ accountAddress: owner }))
      void quietly(dispatch(completeCollection(collection, context)))
    }
    if (tokenId && !selectNFTWithAddressAndTokenId(getState(), collectionAddress, tokenId)) {
      const nft = initialiseNFTMetadata(tokenId, collectionAddress, owner, isDark)
      dispatch(setNFTs({ address: owner, collectionAddress, nfts: [nft], pagination: UNKNOWN }))
      void quietly(dispatch(completeNft(nft, context)))
    }
    return true
  }
