/*
 * Loads the selected account's collections page by page and gives them along with their loading
 * state. One effect loads the registry, one loads the first page when that is due, and one asks
 * for more while few collections are on view. A lazy loader completes those without metadata. The
 * loads are dispatched, and their results come back through the selectors.
 */
import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { completeCollection } from '@/chain/nfts/completeNfts'
import { NFT_PAGE_SIZE } from '@/chain/nfts/limits'
import { loadCollections, loadRegistry } from '@/chain/nfts/loadNfts'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import {
  selectAllNFTCollections,
  selectNftCollections,
  selectNftCollectionsWithoutMetadata,
  selectNftNetworkingSideEffects,
} from '@/store/selectors/nftSelectors'
import type { NftCollection } from '@/types'
import { useCompletion } from './useCompletion'
import { useLazyLoader } from './useLazyLoader'

/** Keeps the selected account's collections loaded while the tab is looked at. */
export function useFetchCollections() {
  const dispatch = useAppDispatch()
  const { LL } = useI18nContext()
  const notAvailable = LL.COMMON_NOT_AVAILABLE()
  const { genesis } = useAppSelector(selectSelectedNetwork)
  const { address } = useAppSelector(selectSelectedAccount)
  const held = useAppSelector(selectAllNFTCollections)
  const { collections } = useAppSelector(selectNftCollections)
  const { isLoading, error } = useAppSelector(selectNftNetworkingSideEffects)
  const isFocused = useIsFocused()

  // biome-ignore lint/correctness/useExhaustiveDependencies: each chain has its own
  useEffect(() => {
    dispatch(loadRegistry())
  }, [dispatch, genesis.id])

  const reload = useCallback(() => dispatch(loadCollections(0, notAvailable)), [dispatch, notAvailable])
  // Due when nothing is held yet or changes is set. Coming back to the tab with a list held and no
  // changes loads nothing.
  const isDue = isFocused && (!held || !!held.changes)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each is a reason to ask anew
  useEffect(() => {
    // held?.changes is listed beside isDue because a second change can come while isDue is still
    // true, and the effect would then not run again.
    if (isDue) void reload()
  }, [isDue, held?.changes, genesis.id, address, reload])

  const count = held?.collections.length ?? 0
  const hasNext = held?.pagination.hasNext ?? false
  const fetchMoreCollections = useCallback(() => {
    // Pages count from 0, so the number held gives the next page: with a page size of 10 and 20
    // held, 20 / 10 = 2 is the third page. It counts what is held, since the list on view may be
    // shorter.
    if (hasNext && !isLoading) void dispatch(loadCollections(Math.ceil(count / NFT_PAGE_SIZE), notAvailable))
  }, [dispatch, hasNext, isLoading, count, notAvailable])
  // With little on view there is nothing to scroll, and so nothing would ask for more.
  const isShort = isFocused && collections.length < NFT_PAGE_SIZE && !error
  // Each finished load gives a new fetchMoreCollections and so runs this again until enough are on
  // view or no page is left. The test for an error in isShort keeps a failing load from being
  // repeated endlessly.
  useEffect(() => {
    if (isShort) fetchMoreCollections()
  }, [isShort, fetchMoreCollections])

  const completion = useCompletion()
  const complete = useCallback(
    (collection: NftCollection) => dispatch(completeCollection(collection, completion)),
    [dispatch, completion],
  )
  useLazyLoader({ payload: useAppSelector(selectNftCollectionsWithoutMetadata), loader: complete })

  return {
    collections,
    isLoaded: held !== undefined,
    isLoading,
    error,
    hasNext,
    fetchMoreCollections,
    reload,
  }
}
