import { useCallback } from 'react'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { openWallets } from './openWallets'
import { signMessage as sign } from './signMessage'

export function useSignMessage() {
  const account = useAppSelector(selectSelectedAccountOrNull)
  /** Signs the 32-byte hash as it stands. Nothing when the account has no wallet on this phone. */
  const signMessage = useCallback(
    async (hash: Uint8Array, pinCode?: string) => account && sign(hash, account, openWallets(pinCode)),
    [account],
  )
  return { signMessage }
}
