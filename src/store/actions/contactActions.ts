/*
 * Adds, removes and edits the contacts in the store. Each thunk first brings its addresses into
 * checksummed form, then asks isStored about the current state, and only then dispatches to the
 * slice. A duplicate on adding is merely logged, while removing or editing an unknown contact
 * throws to the caller.
 */
import { address as addressKit } from '@/chainkit/address'
import { type Contact, ContactType, ERROR_EVENTS } from '@/types'
import { FormUtils } from '@/utils/FormUtils'
import { error } from '@/utils/logger'
import { selectContacts } from '../selectors/contactSelectors'
import { deleteContact, insertContact, updateContact } from '../slices/contactsSlice'
import type { AppThunk, RootState } from '../types'

const isStored = (state: RootState, checksummed: string): boolean =>
  FormUtils.alreadyExists(checksummed, selectContacts(state), 'address')

/**
 * An empty address is kept as an empty string instead of being handed to the checksum function.
 */
export const createContact = (alias: string, address: string, type: ContactType): Contact => ({
  alias,
  address: address ? addressKit.toChecksumed(address) : '',
  type,
})

export const addContact =
  (alias: string, address: string): AppThunk =>
  (dispatch, getState) => {
    const contact = createContact(alias, addressKit.toChecksumed(address), ContactType.KNOWN)
    if (isStored(getState(), contact.address)) {
      error(ERROR_EVENTS.SETTINGS, 'Contact already exists!')
    } else {
      dispatch(insertContact(contact))
    }
  }

export const removeContact =
  (address: string): AppThunk =>
  (dispatch, getState) => {
    const contactAddress = addressKit.toChecksumed(address)
    // Thrown synchronously out of dispatch, before anything has changed.
    if (!isStored(getState(), contactAddress)) throw new Error('Contact does not exist!')
    dispatch(deleteContact({ contactAddress }))
  }

export const editContact =
  (alias: string, newAddress: string, oldAddress: string): AppThunk =>
  (dispatch, getState) => {
    const address = addressKit.toChecksumed(newAddress)
    const previousAddress = addressKit.toChecksumed(oldAddress)
    if (!isStored(getState(), previousAddress)) throw new Error('Contact does not exist!')
    // previousAddress tells the slice which contact to change, as address may already be the new
    // one.
    dispatch(updateContact({ alias, address, previousAddress }))
  }
