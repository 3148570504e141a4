import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import type { DelegationChoice } from '@/transactions/delegation/DelegationChoice'
import type { AccountWithDevice } from '@/types'
import { DelegationBottomSheet } from './delegation/DelegationBottomSheet'
import { SelectedDelegation } from './delegation/SelectedDelegation'

/** As `useTransactionScreen` gives them; `setNoDelegation` is its `resetDelegation`. */
type Props = DelegationChoice & {
  setSelectedDelegationAccount: (account: AccountWithDevice) => void
  setSelectedDelegationUrl: (url: string) => void
  setNoDelegation: () => void
  /** Symbol of the fee token. */
  delegationToken: string
}

/** Who pays the fee of one transaction, and the way to change that. */
export function DelegationView({ delegationToken, ...choice }: Props) {
  const { ref, onOpen, onClose } = useBottomSheetModal()
  const { selectedDelegationAccount, selectedDelegationUrl } = choice
  return (
    <>
      <SelectedDelegation
        {...{ selectedDelegationAccount, selectedDelegationUrl, delegationToken }}
        onDelegateClicked={onOpen}
      />
      <DelegationBottomSheet ref={ref} onCloseBottomSheet={onClose} {...choice} />
    </>
  )
}
