/*
 * Asks what to do with an unknown recipient: save it as a contact or go on without saving. Either
 * choice only notes the address and asks the parent to close the sheet; the send continues from
 * onDismiss, after the sheet has gone. Question and name form share one sheet, and `isForm`
 * decides which is shown and what the two buttons do.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import { type Ref, useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { useContactValidation } from '@/components/Contacts/useContactValidation'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseBottomSheetTextInput } from '@/design/components/BaseBottomSheetTextInput'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { createContact } from '@/store/actions/contactActions'
import { useAppDispatch } from '@/store/hooks'
import { insertContact } from '@/store/slices/contactsSlice'
import { ContactType } from '@/types'

type Props = {
  /** Of somebody whom the wallet doesn't know. */
  address: string
  /** Goes on with the recipient, once the sheet has closed. */
  onSubmit: (address: string) => void
  /**
   * Has to dismiss the sheet behind `ref`: onSubmit is called from onDismiss alone, so the send
   * would otherwise stop here.
   */
  onClose: () => void
  ref?: Ref<BottomSheetModal>
}

/**
 * Milliseconds between dismissing the keyboard and closing the sheet, so that the two don't move
 * at once.
 */
const KEYBOARD_CLOSES_IN = 200

export function CreateContactBottomSheet({ address, onSubmit, onClose, ref }: Props) {
  const dispatch = useAppDispatch()
  const { LL } = useI18nContext()
  const [isForm, setIsForm] = useState(false)
  const [name, setName] = useState('')
  const { validateName } = useContactValidation(false)
  // The choice made, or undefined if there is none. A ref, because onDismiss must read it without
  // waiting for another render.
  const recipient = useRef<string>(undefined)

  const proceed = () => {
    recipient.current = address
    onClose()
  }
  const save = () => {
    const contact = createContact(name, address, ContactType.KNOWN)
    dispatch(insertContact(contact))
    // Set before the delayed close, so the choice is in place however the sheet gets dismissed in
    // the meantime.
    recipient.current = contact.address
    Keyboard.dismiss()
    setTimeout(onClose, KEYBOARD_CLOSES_IN)
  }
  // Serves Cancel, which returns to the question with the sheet still open, and the reset after a
  // completed choice.
  const leaveForm = () => {
    setName('')
    setIsForm(false)
  }
  const onDismiss = () => {
    const chosen = recipient.current
    // Emptied at once, or a later dismissal without a choice would submit this address again.
    recipient.current = undefined
    // Swiping the sheet away submits nothing and resets nothing, so an open form keeps its typed
    // name.
    if (chosen === undefined) return
    leaveForm()
    onSubmit(chosen)
  }
  // An empty string from validateName means the name is valid. That test blocks the first button
  // only in the form, since the question has no name yet.
  return (
    <BaseBottomSheet ref={ref} dynamicHeight onDismiss={onDismiss} contentStyle={{ gap: 24 }}>
      <BaseText typographyFont="subTitleBold" role="heading">
        {LL.SEND_CREATE_CONTACT_TITLE()}
      </BaseText>
      {isForm ? (
        <>
          <BaseBottomSheetTextInput
            testID="CreateContactBottomSheet_name"
            label={LL.SEND_CREATE_CONTACT_NAME()}
            placeholder={LL.SEND_CREATE_CONTACT_NAME()}
            value={name}
            setValue={setName}
          />
          <BaseBottomSheetTextInput label={LL.SEND_CREATE_CONTACT_ADDRESS()} value={address} disabled />
        </>
      ) : (
        <BaseText typographyFont="body">{LL.SEND_CREATE_CONTACT_SUBTITLE()}</BaseText>
      )}
      <BaseView gap={12}>
        <BaseButton
          testID={isForm ? 'CreateContactBottomSheet_save' : 'CreateContactBottomSheet_create'}
          w={100}
          haptics="Light"
          title={isForm ? LL.COMMON_BTN_SAVE() : LL.SEND_CREATE_CONTACT_CREATE_BUTTON()}
          disabled={isForm && validateName(name) !== ''}
          action={isForm ? save : () => setIsForm(true)}
        />
        <BaseButton
          testID={isForm ? 'CreateContactBottomSheet_cancel' : 'CreateContactBottomSheet_proceed'}
          w={100}
          variant="outline"
          haptics="Light"
          title={isForm ? LL.COMMON_BTN_CANCEL() : LL.SEND_CREATE_CONTACT_PROCEED_ANYWAY_BUTTON()}
          action={isForm ? leaveForm : proceed}
        />
      </BaseView>
    </BaseBottomSheet>
  )
}
