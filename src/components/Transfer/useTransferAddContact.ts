/*
 * Remembers which party's button was pressed and opens the contact sheet for it; saving dispatches
 * the contact and closes the sheet. The address stays in the state after closing, until the next
 * press replaces it.
 */
import { useCallback, useState } from 'react'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { addContact } from '@/store/actions/contactActions'
import { useAppDispatch } from '@/store/hooks'

/** Saves a party of a transfer as a contact. The screen places the sheet itself. */
export function useTransferAddContact() {
  const dispatch = useAppDispatch()
  const { ref: addContactSheet, onOpen, onClose: closeAddContactSheet } = useBottomSheetModal()
  const [selectedContactAddress, setAddress] = useState<string>()

  const onAddContactPress = useCallback(
    (address: string) => {
      setAddress(address)
      onOpen()
    },
    [onOpen],
  )
  const handleSaveContact = (alias: string, address: string) => {
    // This only makes sure that a party was chosen: what is saved is the address handed in by the
    // sheet.
    if (!selectedContactAddress) return
    dispatch(addContact(alias, address))
    closeAddContactSheet()
  }
  return {
    onAddContactPress,
    handleSaveContact,
    addContactSheet,
    selectedContactAddress,
    closeAddContactSheet,
  }
}
