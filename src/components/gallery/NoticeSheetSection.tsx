/*
 * Opens sample sheets from a row of buttons generated from one record. Each sheet has its own
 * modal handle, whose `ref` goes to the sheet and whose `onOpen` goes to the button. Confirming
 * merely closes the sheet, so the deletion sample removes no account.
 */
import { BaseButton } from '@/design/components/BaseButton'
import { Section } from '@/design/gallery/Section'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { AccountCard } from '../Accounts/AccountCard'
import { BackupSuccessfulBottomSheet } from '../Cloud/BackupSuccessfulBottomSheet'
import { DeleteConfirmationBottomSheet } from '../Sheets/DeleteConfirmationBottomSheet'
import { DisabledBuySwapIosBottomSheet } from '../Sheets/DisabledBuySwapIosBottomSheet'
import { SendB4ltWarningBottomSheet } from '../Sheets/SendB4ltWarningBottomSheet'

export function NoticeSheetSection() {
  const warning = useBottomSheetModal()
  const done = useBottomSheetModal()
  const blocked = useBottomSheetModal()
  const deletion = useBottomSheetModal()
  // The deletion sheet shows the account selected in the store, so the store around the gallery
  // needs one.
  const account = useAppSelector(selectSelectedAccount)
  // The keys become titles and test ids: `warning` gives 'Sheet: warning' and `open-warning`. An
  // entry added here gets a button, but its sheet must still be rendered below with the matching
  // `ref`.
  const sheets = { warning, done, blocked, deletion }
  return (
    <Section title="Notice sheets">
      {Object.entries(sheets).map(([name, { onOpen }]) => (
        <BaseButton key={name} testID={`open-${name}`} title={`Sheet: ${name}`} action={onOpen} />
      ))}
      <SendB4ltWarningBottomSheet ref={warning.ref} onConfirm={warning.onClose} onClose={warning.onClose} />
      <BackupSuccessfulBottomSheet ref={done.ref} onConfirm={done.onClose} />
      <DisabledBuySwapIosBottomSheet ref={blocked.ref} onConfirm={blocked.onClose} />
      <DeleteConfirmationBottomSheet
        ref={deletion.ref}
        title="Remove account"
        description="You can bring it back with the wallet's phrase."
        deletingElement={<AccountCard account={account} showOpacityWhenDisabled={false} />}
        onConfirm={deletion.onClose}
        onClose={deletion.onClose}
      />
    </Section>
  )
}
