/*
 * Keeps the address book. Insert, delete and update find a contact through `indexOf`, so they
 * agree on when two spellings are the same address. Names arrive separately, through `storeNames`.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { address as addressKit } from '@/chainkit/address'
import type { Contact } from '@/types'
import { AddressUtils, type QnsEntry } from '@/utils/AddressUtils'
import { storeNames } from './storeNames'

export interface ContactsState {
  contacts: Contact[]
}

export const initialContactsState: ContactsState = { contacts: [] }

const indexOf = (state: ContactsState, address: string) =>
  state.contacts.findIndex(contact => AddressUtils.compareAddresses(contact.address, address))

export const ContactsSlice = createSlice({
  name: 'contacts',
  initialState: initialContactsState,
  reducers: {
    insertContact: (state, { payload }: PayloadAction<Contact>) => {
      // A contact whose address is already listed is ignored, and the existing entry keeps its
      // alias.
      if (indexOf(state, payload.address) < 0) state.contacts.push(payload)
    },
    deleteContact: (state, { payload }: PayloadAction<{ contactAddress: string }>) => {
      const index = indexOf(state, payload.contactAddress)
      // Without the check, an index of -1 would make `splice` remove the last contact.
      if (index >= 0) state.contacts.splice(index, 1)
    },
    updateContact: (
      state,
      { payload }: PayloadAction<{ alias: string; address: string; previousAddress: string }>,
    ) => {
      // For an unknown address the index is -1, which reads `undefined` and ends the update.
      const contact = state.contacts[indexOf(state, payload.previousAddress)]
      if (!contact) return
      const address = addressKit.toChecksumed(payload.address)
      // A name belongs to an address: it must not vouch for another one.
      if (!AddressUtils.compareAddresses(contact.address, address)) delete contact.qnsName
      // Must follow the comparison above, which still needs the old address.
      contact.address = address
      contact.alias = payload.alias
    },
    setContactsQns: (state, { payload }: PayloadAction<QnsEntry[]>) => {
      storeNames(state.contacts, payload)
    },
    resetContactsState: () => initialContactsState,
  },
})

export const { insertContact, deleteContact, updateContact, setContactsQns, resetContactsState } =
  ContactsSlice.actions
