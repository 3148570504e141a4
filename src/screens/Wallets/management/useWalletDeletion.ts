/*
 * Ties removal to the entry of the current render, doing nothing without one, and passes along the
 * setter that moves the selection off a removed account.
 */
import { useSetSelectedAccount } from '@/components/hooks/useSetSelectedAccount'
import type { WalletEntry } from '@/components/Pickers/WalletEntry'
import { useAppDispatch } from '@/store/hooks'
import { removeWallet } from './walletActions'

export function useWalletDeletion(entry?: WalletEntry) {
  const dispatch = useAppDispatch()
  const { onSetSelectedAccount } = useSetSelectedAccount()
  const deleteWallet = () => {
    if (entry?.rootAddress) dispatch(removeWallet(entry, onSetSelectedAccount))
  }
  return { deleteWallet }
}
