/*
 * Splits the stored contacts by type and finds them by address; the lookups search contacts of
 * every type.
 */
import { createSelector } from '@reduxjs/toolkit'
import { ContactType } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import type { RootState } from '../types'
import { createListSelector, NO_ITEMS } from './createListSelector'

export const selectContacts = (state: RootState) => state.contacts.contacts

export const selectCachedContacts = createListSelector([selectContacts], contacts =>
  contacts.filter(({ type }) => type === ContactType.CACHE),
)

export const selectKnownContacts = createListSelector([selectContacts], contacts =>
  contacts.filter(({ type }) => type === ContactType.KNOWN),
)

export const selectContactByAddress = createSelector(
  [selectContacts, (_state: RootState, address?: string) => address],
  (contacts, address) => contacts.find(contact => AddressUtils.compareAddresses(contact.address, address)),
)

/**
 * The result follows the order of the contacts, not that of `addresses`. A new array of addresses
 * causes a new run, but the previous list is returned if the same contacts come out.
 */
export const selectContactsByAddresses = createListSelector(
  [selectContacts, (_state: RootState, addresses?: string[]) => addresses ?? NO_ITEMS],
  (contacts, addresses: string[]) =>
    contacts.filter(contact =>
      addresses.some(address => AddressUtils.compareAddresses(contact.address, address)),
    ),
)
