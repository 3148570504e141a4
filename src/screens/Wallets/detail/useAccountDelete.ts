import { useState } from 'react'
import { useStore } from 'react-redux'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { useAppDispatch } from '@/store/hooks'
import type { RootState } from '@/store/types'
import type { Account } from '@/types'
import { deleteAccount, isOnlyAccount } from './accountActions'

/** The account that the user wants to remove, and its removal. */
export function useAccountDelete() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const { getState } = useStore<RootState>()
  const [accountToRemove, choose] = useState<Account>()

  /** Tells the user when the account can't go, and whether it can. */
  const setAccountToRemove = (account: Account): boolean => {
    if (isOnlyAccount(getState(), account.rootAddress)) {
      showWarningToast({ text1: LL.NOTIFICATION_CANT_REMOVE_ONLY_ACCOUNT() })
      return false
    }
    choose(account)
    return true
  }
  const remove = () => {
    if (accountToRemove && setAccountToRemove(accountToRemove)) dispatch(deleteAccount(accountToRemove))
  }
  return { accountToRemove, setAccountToRemove, deleteAccount: remove }
}
