/*
 * Loads the first page when a collection is opened, offers the way to further pages and has
 * records without metadata completed by the lazy loader. The NFTs come back through the store by
 * way of useHeldNfts, which also reloads them after a change.
 */
import { useCallback, useEffect, useState } from 'react'
import { completeNft } from '@/chain/nfts/completeNfts'
import { NFT_PAGE_SIZE } from '@/chain/nfts/limits'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectAllNftsWithoutMetadata, selectNftNetworkingSideEffects } from '@/store/selectors/nftSelectors'
import type { Nft } from '@/types'
import { useCompletion } from './useCompletion'
import { useHeldNfts } from './useHeldNfts'
import { useLazyLoader } from './useLazyLoader'

/** Keeps the selected account's NFTs of one collection loaded while they are looked at. */
export function useNFTWithMetadata(collectionAddress: string) {
  const dispatch = useAppDispatch()
  const { held, load } = useHeldNfts(collectionAddress)
  const { isLoading, error } = useAppSelector(selectNftNetworkingSideEffects)
  // Keeps isLoading true from the first render until the first load has resolved, so the screen
  // doesn't look empty before the store reports a load.
  const [isOpened, setIsOpened] = useState(false)

  const reload = useCallback(() => load(0).then(() => setIsOpened(true)), [load])
  // Each opening asks anew.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the theme is no reason to
  useEffect(() => {
    void reload()
  }, [collectionAddress])

  const nfts = held?.nfts ?? []
  const hasNext = held?.pagination.hasNext ?? false
  const fetchMoreNFTs = () => {
    // With a page size of 10 and 20 NFTs held this asks for page 2, the third. Calls during a load
    // are dropped, so reaching the end repeatedly doesn't ask twice.
    if (hasNext && !isLoading) void load(Math.ceil(nfts.length / NFT_PAGE_SIZE))
  }

  const completion = useCompletion()
  const complete = useCallback((nft: Nft) => dispatch(completeNft(nft, completion)), [dispatch, completion])
  useLazyLoader({ payload: useAppSelector(selectAllNftsWithoutMetadata), loader: complete })

  return { nfts, fetchMoreNFTs, isLoading: isLoading || !isOpened, error, hasNext, reload }
}
