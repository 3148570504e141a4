/*
 * Keeps in one state which account, if any, the shared sheet is renaming; the sheet's type, the
 * alias it starts with and the action that save dispatches all follow from it. Without an account
 * the wallet is the target.
 */
import { useState } from 'react'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useAppDispatch } from '@/store/hooks'
import { renameAccount } from '@/store/slices/accountSlice'
import type { Account, Device } from '@/types'
import { renameWallet } from './accountActions'

/** One sheet renames the wallet, or the account whose pencil was pressed. */
export function useRenaming(wallet: Device | undefined) {
  const dispatch = useAppDispatch()
  const { ref, onOpen, onClose } = useBottomSheetModal()
  const [account, setAccount] = useState<Account>()

  const open = (pending?: Account) => {
    setAccount(pending)
    onOpen()
  }
  const close = () => {
    // Without this reset the sheet would keep the account's type and alias after closing.
    setAccount(undefined)
    onClose()
  }
  const save = (name: string) => {
    // An empty name keeps the present alias: '' || 'Main' gives 'Main'.
    if (account) dispatch(renameAccount({ address: account.address, alias: name || account.alias }))
    else if (wallet) dispatch(renameWallet(wallet, name || wallet.alias))
    close()
  }
  return {
    editWallet: () => open(),
    editAccount: open,
    sheet: {
      ref,
      type: account ? 'account' : 'wallet',
      accountAlias: (account ?? wallet)?.alias ?? '',
      onConfirm: save,
      onCancel: close,
    } as const,
  }
}
