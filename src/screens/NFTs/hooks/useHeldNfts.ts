import { useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { loadNFTsForCollection } from '@/chain/nfts/loadNfts'
import { useTheme } from '@/design/theme/useTheme'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectNFTsForCollection } from '@/store/selectors/nftSelectors'

/** What is held of the selected account's NFTs in a collection: loaded anew whenever one comes or goes. */
export function useHeldNfts(collectionAddress: string) {
  const dispatch = useAppDispatch()
  const { isDark } = useTheme()
  const held = useAppSelector(state => selectNFTsForCollection(state, collectionAddress))
  const load = useCallback(
    (page: number) => dispatch(loadNFTsForCollection(collectionAddress, page, isDark)),
    [dispatch, collectionAddress, isDark],
  )
  const changes = useIsFocused() ? held?.changes : undefined
  useEffect(() => {
    if (changes) void load(0)
  }, [changes, load])
  return { held, load }
}
