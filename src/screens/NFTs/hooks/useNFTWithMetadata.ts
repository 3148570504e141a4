import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { completeNft } from '@/chain/nfts/completeNfts'
import { NFT_PAGE_SIZE } from '@/chain/nfts/limits'
import { loadNFTsForCollection } from '@/chain/nfts/loadNfts'
import { useTheme } from '@/design/theme/useTheme'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import {
  selectAllNftsWithoutMetadata,
  selectNFTsForCollection,
  selectNftNetworkingSideEffects,
} from '@/store/selectors/nftSelectors'
import type { Nft } from '@/types'
import { useCompletion } from './useCompletion'
import { useLazyLoader } from './useLazyLoader'

/** Keeps the selected account's NFTs of one collection loaded while they are looked at. */
export function useNFTWithMetadata(collectionAddress: string) {
  const dispatch = useAppDispatch()
  const { isDark } = useTheme()
  const held = useAppSelector(state => selectNFTsForCollection(state, collectionAddress))
  const { isLoading, error } = useAppSelector(selectNftNetworkingSideEffects)
  const isFocused = useIsFocused()
  const [isOpened, setIsOpened] = useState(false)

  const load = useCallback(
    (page: number) => dispatch(loadNFTsForCollection(collectionAddress, page, isDark)),
    [dispatch, collectionAddress, isDark],
  )
  const reload = useCallback(() => load(0).then(() => setIsOpened(true)), [load])
  // Each opening asks anew, and so does whatever comes or goes meanwhile.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the theme is no reason
  useEffect(() => {
    if (isFocused && (!isOpened || held?.changes)) void reload()
  }, [isFocused, held?.changes, collectionAddress])

  const nfts = held?.nfts ?? []
  const hasNext = held?.pagination.hasNext ?? false
  const fetchMoreNFTs = () => {
    if (hasNext && !isLoading) void load(Math.ceil(nfts.length / NFT_PAGE_SIZE))
  }

  const completion = useCompletion()
  const complete = useCallback((nft: Nft) => dispatch(completeNft(nft, completion)), [dispatch, completion])
  useLazyLoader({ payload: useAppSelector(selectAllNftsWithoutMetadata), loader: complete })

  return { nfts, fetchMoreNFTs, isLoading: isLoading || !isOpened, error, hasNext, reload }
}
