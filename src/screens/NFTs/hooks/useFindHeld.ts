import { useNavigation } from '@react-navigation/native'
import { useCallback, useMemo, useState } from 'react'
import { findHeld } from '@/chain/nfts/findHeld'
import { useTheme } from '@/design/theme/useTheme'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectHeldCollection, selectNFTWithAddressAndTokenId } from '@/store/selectors/nftSelectors'
import { useCompletion } from './useCompletion'
import { useLazyLoader } from './useLazyLoader'

/**
 * A notification can lead to a screen before any list was loaded. True while it is found out what the account
 * holds; `leave` is called when that isn't it.
 */
export function useFindHeld(leave: () => void, collectionAddress: string, tokenId?: string): boolean {
  const dispatch = useAppDispatch()
  const { isFocused } = useNavigation()
  const { isDark } = useTheme()
  const completion = useCompletion()
  const isMissing = useAppSelector(
    state =>
      !selectHeldCollection(state, collectionAddress) ||
      (tokenId !== undefined && !selectNFTWithAddressAndTokenId(state, collectionAddress, tokenId)),
  )
  // What goes later was sent away.
  const [wasMissing] = useState(isMissing)
  const isSought = wasMissing && isMissing
  const wanted = useMemo(
    () => (isSought ? [{ id: `${collectionAddress} ${tokenId}`, collectionAddress, tokenId }] : []),
    [isSought, collectionAddress, tokenId],
  )
  const find = useCallback(
    async (nft: (typeof wanted)[number]) => {
      const isHeld = await dispatch(findHeld(nft, completion, isDark))
      // Whoever went on meanwhile stays where they are.
      if (!isHeld && isFocused()) leave()
    },
    [dispatch, completion, isDark, leave, isFocused],
  )
  useLazyLoader({ payload: wanted, loader: find })
  return isSought
}
