/*
 * Returns a callback that switches the selected account in the Redux store, after a comparison
 * with the current address and a reset of the navigation stacks.
 */
import { useCallback } from 'react'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { setSelectedAccount } from '@/store/slices/accountSlice'
import { AddressUtils } from '@/utils/AddressUtils'
import { useResetStacks } from './useResetStacks'

export function useSetSelectedAccount() {
  const dispatch = useAppDispatch()
  const selected = useAppSelector(selectSelectedAccountOrNull)?.address
  const { resetStacks } = useResetStacks()

  const onSetSelectedAccount = useCallback(
    ({ address }: { address?: string }) => {
      if (AddressUtils.compareAddresses(address, selected)) return
      // First: a screen of the old account must not be drawn with the new one.
      resetStacks()
      // A call without an address that gets past the comparison still resets the stacks, but it
      // leaves the stored selection as it was.
      if (address) dispatch(setSelectedAccount({ address }))
    },
    [dispatch, selected, resetStacks],
  )
  return { onSetSelectedAccount }
}
