/*
 * Holds back whoever has an observed account selected: the sheet for choosing another opens at
 * once, and again instead of `next` when they submit.
 */
import { useEffect } from 'react'
import { useAppSelector } from '@/store/hooks'
import {
  selectSelectedAccount,
  selectVisibleAccountsWithoutObserved,
} from '@/store/selectors/accountSelectors'
import { AccountUtils } from '@/utils/AccountUtils'

type Options = { openSelectAccountBottomSheet: () => void }

/** Asks for another account as long as the selected one can only be watched. */
export function useObservedAccountExclusion({ openSelectAccountBottomSheet }: Options) {
  const visibleAccounts = useAppSelector(selectVisibleAccountsWithoutObserved)
  const selectedAccount = useAppSelector(selectSelectedAccount)
  const isObserved = AccountUtils.isObservedAccount(selectedAccount)
  // Also runs when the callback is a new function, so callers need a stable one, or the sheet is
  // asked to open after each render.
  useEffect(() => {
    if (isObserved) openSelectAccountBottomSheet()
  }, [isObserved, openSelectAccountBottomSheet])

  const onSubmit = (next: () => void) => (isObserved ? openSelectAccountBottomSheet() : next())
  return { visibleAccounts, selectedAccount, onSubmit }
}
