import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useState } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import type { Contact } from '@/types'
import { ContactForm } from './ContactForm'
import { storedForm } from './contactRules'
import { useContactValidation } from './useContactValidation'

type EditorProps = {
  contact?: Contact
  isAddingContact?: boolean
  checkTouched?: boolean
  /** The host stores the contact and closes the sheet. */
  onSaveContact: (name: string, address: string) => void
}

type Props = EditorProps & {
  /** Told when the sheet has closed, whoever closed it. */
  onClose?: () => void
  ref?: Ref<BottomSheetModal>
}

function ContactEditor({
  contact,
  isAddingContact = false,
  checkTouched = true,
  onSaveContact,
}: EditorProps) {
  const { LL, toUpper } = useI18nContext()
  const [name, setName] = useState(contact?.alias ?? '')
  const [address, setAddress] = useState(contact?.address ?? '')
  // A contact to add is none yet, so its address may belong to one.
  const { validateName, validateAddress } = useContactValidation(false, isAddingContact ? undefined : contact)
  const nameError = validateName(name)
  const addressError = validateAddress(address)
  return (
    <BaseView gap={24}>
      <BaseText typographyFont="subTitleBold" role="heading">
        {isAddingContact ? LL.BTN_CREATE_CONTACT() : LL.SB_EDIT_CONTACT()}
      </BaseText>
      <ContactForm
        inBottomSheet
        titleName={LL.BD_CONTACT_NAME()}
        titleAddress={LL.BD_CONTACT_ADDRESS()}
        nameError={nameError}
        addressError={addressError}
        valueName={name}
        valueAddress={address}
        setName={setName}
        setAddress={setAddress}
        addressFieldDisabled={isAddingContact}
        checkTouched={checkTouched}
      />
      <BaseButton
        testID="save-contact-btn"
        w={100}
        haptics="Medium"
        title={toUpper(LL.COMMON_BTN_SAVE())}
        disabled={Boolean(nameError || addressError)}
        action={() => onSaveContact(name, storedForm(address))}
      />
    </BaseView>
  )
}

/** The editor lives as long as the sheet is open: each opening starts with the contact as it is stored. */
export function ContactManagementBottomSheet({ onClose, ref, ...editor }: Props) {
  return (
    <BaseBottomSheet ref={ref} dynamicHeight onDismiss={onClose}>
      <ContactEditor key={editor.contact?.address} {...editor} />
    </BaseBottomSheet>
  )
}
