/*
 * Binds typed data and the selected account into one signing function, which takes the PIN only
 * when called and stays the same function until either of the two is a new object.
 */
import { useCallback } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { openWallets } from './openWallets'
import { signTypedData as sign, type TypedData } from './signMessage'

export function useSignTypedMessage({ typedData }: { typedData: TypedData }) {
  const account = useAppSelector(selectSelectedAccount)
  /** Nothing when the account has no wallet on this phone. */
  const signTypedData = useCallback(
    (pinCode?: string) => sign(typedData, account, openWallets(pinCode)),
    [typedData, account],
  )
  return { signTypedData }
}
