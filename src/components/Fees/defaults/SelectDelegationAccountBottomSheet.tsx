/*
 * Connects the account picker to the choice of a paying account. It filters what the picker hands
 * back and, when the sheet is dismissed, undoes the switch to an account payer if no account was
 * chosen.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { SelectAccountBottomSheet } from '@/components/Pickers/SelectAccountBottomSheet'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceVisible } from '@/store/selectors/preferenceSelectors'
import { type AccountWithDevice, DelegationType } from '@/types'
import { AccountUtils } from '@/utils/AccountUtils'

type Props = {
  accounts: AccountWithDevice[]
  selectedAccount?: AccountWithDevice
  setSelectedAccount: (account: AccountWithDevice) => void
  selectedDelegationOption: DelegationType
  setNoDelegation: () => void
  onClose: () => void
  ref?: Ref<BottomSheetModal>
}

export function SelectDelegationAccountBottomSheet({
  accounts,
  selectedAccount,
  setSelectedAccount,
  selectedDelegationOption,
  setNoDelegation,
  onClose,
  ref,
}: Props) {
  const isBalanceVisible = useAppSelector(selectBalanceVisible)
  return (
    <SelectAccountBottomSheet
      ref={ref}
      accounts={accounts}
      selectedAccount={selectedAccount}
      setSelectedAccount={account => {
        // Observed accounts are ignored here, leaving the earlier choice as it was.
        if (!AccountUtils.isObservedAccount(account)) setSelectedAccount(account)
      }}
      closeBottomSheet={onClose}
      onDismiss={() => {
        // Without this the option would stay on ACCOUNT with no account behind it; with an account
        // already chosen, dismissing changes nothing.
        if (selectedDelegationOption === DelegationType.ACCOUNT && !selectedAccount) setNoDelegation()
      }}
      isZemtBalance
      isBalanceVisible={isBalanceVisible}
    />
  )
}
