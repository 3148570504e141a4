/*
 * Offers the ways to pay fees as a row of buttons, with one sheet to pick an account and another
 * to pick a URL. The selection comes in through props and goes out through the setters, so the
 * highlighted button changes only once the caller passes a new choice.
 */
import { BaseButtonGroupHorizontal } from '@/design/components/BaseButtonGroupHorizontal'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectDelegationAccounts } from '@/store/selectors/accountSelectors'
import type { DelegationChoice } from '@/transactions/delegation/DelegationChoice'
import { type AccountWithDevice, DelegationType } from '@/types'
import { SelectDelegationAccountBottomSheet } from './defaults/SelectDelegationAccountBottomSheet'
import { SelectUrlBottomSheet } from './defaults/SelectUrlBottomSheet'
import { delegationTabs } from './delegation/delegationTabs'

/**
 * The current choice together with the setters that replace it; both have to come from the same
 * owner, or the buttons would not follow a press.
 */
type Props = DelegationChoice & {
  setNoDelegation: () => void
  setSelectedDelegationAccount: (account: AccountWithDevice) => void
  setSelectedDelegationUrl: (url: string) => void
  disabled?: boolean
}

/** Picks who pays the fees unless told otherwise. The caller keeps the choice. */
export function DelegationOptions({
  selectedDelegationOption,
  selectedDelegationAccount,
  selectedDelegationUrl,
  setNoDelegation,
  setSelectedDelegationAccount,
  setSelectedDelegationUrl,
  disabled = false,
}: Props) {
  const { LL } = useI18nContext()
  const accounts = useAppSelector(selectDelegationAccounts)
  const accountSheet = useBottomSheetModal()
  const urlSheet = useBottomSheetModal()
  // Keyed by the button's id, so every tab needs an entry. NONE takes effect at once, while the
  // other two only open a sheet: pressing ACCOUNT and dismissing the sheet without a pick doesn't
  // by itself call a setter here.
  const actions = {
    [DelegationType.NONE]: setNoDelegation,
    [DelegationType.ACCOUNT]: accountSheet.onOpen,
    [DelegationType.URL]: urlSheet.onOpen,
  }
  // With no account to delegate to, the account sheet would have nothing to list, so that one
  // button is blocked and the others stay usable. `disabled` below is separate and applies to the
  // whole group.
  const buttons = delegationTabs(LL).map(tab => ({
    ...tab,
    disabled: tab.id === DelegationType.ACCOUNT && accounts.length === 0,
  }))
  return (
    <BaseView gap={12}>
      <BaseText typographyFont="button">{LL.SEND_DELEGATION_TITLE()}</BaseText>
      <BaseButtonGroupHorizontal
        buttons={buttons}
        selectedButtonIds={[selectedDelegationOption]}
        action={({ id }) => actions[id]()}
        disabled={disabled}
      />
      <SelectDelegationAccountBottomSheet
        ref={accountSheet.ref}
        onClose={accountSheet.onClose}
        accounts={accounts}
        selectedAccount={selectedDelegationAccount}
        setSelectedAccount={setSelectedDelegationAccount}
        {...{ selectedDelegationOption, setNoDelegation }}
      />
      <SelectUrlBottomSheet
        ref={urlSheet.ref}
        onClose={urlSheet.onClose}
        {...{ selectedDelegationOption, selectedDelegationUrl, setSelectedDelegationUrl, setNoDelegation }}
      />
    </BaseView>
  )
}
