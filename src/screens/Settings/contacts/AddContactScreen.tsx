/*
 * Collects a name and an address and adds them to the stored contacts. Both fields live in local
 * state, and their errors are derived from them on each render instead of being stored. A press on
 * the button dispatches the contact, with its address as storedForm returns it. Success leads back
 * to the contact list, while an exception is logged, shown as a toast and leaves the user on this
 * screen.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ContactForm } from '@/components/Contacts/ContactForm'
import { storedForm } from '@/components/Contacts/contactRules'
import { useContactValidation } from '@/components/Contacts/useContactValidation'
import { DismissKeyboardView } from '@/components/Layout/DismissKeyboardView'
import { Layout } from '@/components/Layout/Layout'
import { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { showErrorToast } from '@/platform/toast'
import { addContact } from '@/store/actions/contactActions'
import { useAppDispatch } from '@/store/hooks'
import { ERROR_EVENTS } from '@/types'
import { debug } from '@/utils/logger'
import { SettingsSection } from '../SettingsSection'

const ADDRESS_LENGTH = 42

export function AddContactScreen() {
  const { LL, toUpper } = useI18nContext()
  const { navigate } = useNavigation()
  const dispatch = useAppDispatch()
  const [name, setName] = useState('')
  const [address, setAddress] = useState('')
  const { validateName, validateAddress } = useContactValidation(false)
  const nameError = validateName(name)
  // Nobody is told that an address is wrong while he still types it.
  const isTyping = address !== '' && address.length < ADDRESS_LENGTH
  // An address of 1 to 41 characters shows no error: '0x12' has length 4, so the result is ''. An
  // empty field and one of 42 or more characters go to validateAddress.
  const addressError = isTyping ? '' : validateAddress(address)

  const add = () => {
    // Both storedForm and the dispatch are inside the try, so a throw from either ends in the
    // toast.
    try {
      dispatch(addContact(name, storedForm(address)))
    } catch (cause) {
      debug(ERROR_EVENTS.SETTINGS, 'The contact was not added', cause)
      showErrorToast({ text1: LL.ERROR(), text2: LL.ERROR_GENERIC_OPERATION() })
      // Returning here skips the navigation, so what was typed is still there for another attempt.
      return
    }
    // With pop set, React Navigation goes back to a contacts screen that is already in the stack
    // and does not push a second one on top of this form.
    navigate(Routes.SETTINGS_CONTACTS, undefined, { pop: true })
  }
  return (
    <Layout
      safeAreaTestID="Add_Contact_Screen"
      title={LL.TITLE_ADD_CONTACT()}
      body={
        <DismissKeyboardView>
          <BaseView>
            <SettingsSection title={LL.BD_ADD_CONTACT()} description={LL.BD_ADD_CONTACT_DISCLAIMER()}>
              <ContactForm
                titleName={LL.BD_CONTACT_NAME()}
                titleAddress={LL.BD_CONTACT_ADDRESS()}
                placeholderName={LL.PLACEHOLDER_ENTER_NAME()}
                placeholderAddress={LL.PLACEHOLDER_ENTER_ADDRESS()}
                nameError={nameError}
                addressError={addressError}
                valueName={name}
                valueAddress={address}
                setName={setName}
                setAddress={setAddress}
              />
            </SettingsSection>
          </BaseView>
        </DismissKeyboardView>
      }
      footer={
        <BaseButton
          testID="Add_Contact_Button"
          w={100}
          haptics="Light"
          title={toUpper(LL.BTN_ADD_CONTACT())}
          disabled={Boolean(nameError || addressError)}
          action={add}
        />
      }
    />
  )
}
