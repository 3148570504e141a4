import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { isBlacklistedCollection } from '@/store/selectors/nftSelectors'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import { toggleBlackListCollection } from '@/store/slices/nftSlice'
import type { NftCollection } from '@/types'

/** Long enough to be seen: the collection is about to leave the list. */
const PAUSE = 250

/** Hides a collection of the selected account, or shows it again. */
export function useToggleCollection(collection: Pick<NftCollection, 'address'>) {
  const dispatch = useAppDispatch()
  const { type: network } = useAppSelector(selectSelectedNetwork)
  const { address: accountAddress } = useAppSelector(selectSelectedAccount)
  const isBlacklisted = useAppSelector(state => isBlacklistedCollection(state, collection.address))

  const onToggleCollection = () => {
    dispatch(setIsAppLoading(true))
    setTimeout(() => {
      dispatch(toggleBlackListCollection({ network, collection, accountAddress }))
      dispatch(setIsAppLoading(false))
    }, PAUSE)
  }
  return { onToggleCollection, isBlacklisted }
}
