/*
 * Lists the stored contacts, or offers to create one when there are none, and lets the user edit
 * or remove them. A row's action stores the contact's address and opens the matching bottom sheet,
 * and both sheets work on that one selection. Confirming dispatches the change and closes the
 * sheet, and the list follows from the store. Adding happens on another screen, reached from the
 * header or from the empty state.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import { ContactManagementBottomSheet } from '@/components/Contacts/ContactManagementBottomSheet'
import { PlusIconHeaderButton } from '@/components/HeaderButtons/PlusIconHeaderButton'
import { Layout } from '@/components/Layout/Layout'
import { DeleteConfirmationBottomSheet } from '@/components/Sheets/DeleteConfirmationBottomSheet'
import { Routes } from '@/constants/routes'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { editContact, removeContact } from '@/store/actions/contactActions'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectContactByAddress, selectContacts } from '@/store/selectors/contactSelectors'
import type { Contact } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { AddContactButton } from './AddContactButton'
import { ContactsList } from './ContactsList'

export function ContactsScreen() {
  const { LL } = useI18nContext()
  const { navigate } = useNavigation()
  const dispatch = useAppDispatch()
  const contacts = useAppSelector(selectContacts)
  // Only the address is kept, and the contact is read from the store by it, so the sheets show
  // current data and not a copy from the time of the press. It is undefined until a row has been
  // used, and it is not reset when a sheet closes.
  const [selectedAddress, setSelectedAddress] = useState<string>()
  const selected = useAppSelector(state => selectContactByAddress(state, selectedAddress))
  const { ref: editSheet, onOpen: openEditSheet, onClose: closeEditSheet } = useBottomSheetModal()
  const { ref: removeSheet, onOpen: openRemoveSheet, onClose: closeRemoveSheet } = useBottomSheetModal()

  // Both callbacks are memoised because the list's renderItem depends on them; a new function on
  // each render would make it redraw its rows.
  const onEdit = useCallback(
    ({ address }: Contact) => {
      setSelectedAddress(address)
      openEditSheet()
    },
    [openEditSheet],
  )
  const onRemove = useCallback(
    ({ address }: Contact) => {
      setSelectedAddress(address)
      openRemoveSheet()
    },
    [openRemoveSheet],
  )
  const save = (name: string, address: string) => {
    // The stored address goes along with the new values, because the address itself may have been
    // edited and then no longer identifies the old entry.
    if (selected) dispatch(editContact(name, address, selected.address))
    closeEditSheet()
  }
  // With no contact selected nothing is dispatched, but the sheet still closes. The sheet's
  // element below is null in that case for the same reason: there is no alias or address to show.
  const remove = () => {
    if (selected) dispatch(removeContact(selected.address))
    closeRemoveSheet()
  }
  const add = () => navigate(Routes.SETTINGS_ADD_CONTACT)
  return (
    <Layout
      safeAreaTestID="ContactsScreen"
      title={LL.TITLE_CONTACTS()}
      headerRightElement={<PlusIconHeaderButton testID="Add_Contact_Button" action={add} />}
      fixedBody={
        <View style={{ flex: 1 }}>
          <BaseView px={16} pt={16}>
            <BaseText typographyFont="bodyMedium" role="heading">
              {LL.BD_CONTACTS_LIST()}
            </BaseText>
            <BaseText typographyFont="captionRegular" pt={8}>
              {LL.BD_CONTACTS_LIST_DISCLAIMER()}
            </BaseText>
          </BaseView>
          {contacts.length === 0 ? (
            <BaseView flex={1} justifyContent="center" testID="create-new-contact">
              <AddContactButton onPress={add} />
            </BaseView>
          ) : (
            <ContactsList contacts={contacts} onEdit={onEdit} onRemove={onRemove} />
          )}
          <DeleteConfirmationBottomSheet
            ref={removeSheet}
            title={LL.BD_CONFIRM_REMOVE_CONTACT()}
            description={LL.BD_CONFIRM_REMOVE_CONTACT_DESC()}
            deletingElement={
              selected ? (
                <BaseView testID="contact-to-remove">
                  <BaseText typographyFont="bodyBold">{selected.alias}</BaseText>
                  <BaseText typographyFont="captionRegular" pt={4}>
                    {AddressUtils.humanAddress(selected.address)}
                  </BaseText>
                </BaseView>
              ) : null
            }
            onConfirm={remove}
            onClose={closeRemoveSheet}
          />
          <ContactManagementBottomSheet ref={editSheet} contact={selected} onSaveContact={save} />
        </View>
      }
    />
  )
}
