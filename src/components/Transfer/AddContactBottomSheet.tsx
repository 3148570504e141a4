/*
 * Fills the general contact sheet with an empty alias and the address held by
 * `useTransferAddContact`, whose ref and save handler it passes on. Before a party is chosen the
 * address is empty.
 */
import { ContactType } from '@/types'
import { ContactManagementBottomSheet } from '../Contacts/ContactManagementBottomSheet'
import type { useTransferAddContact } from './useTransferAddContact'

type Props = { contact: ReturnType<typeof useTransferAddContact> }

/** For the party of a transfer whose button was pressed. */
export const AddContactBottomSheet = ({ contact }: Props) => (
  <ContactManagementBottomSheet
    ref={contact.addContactSheet}
    isAddingContact
    checkTouched={false}
    contact={{ alias: '', address: contact.selectedContactAddress ?? '', type: ContactType.KNOWN }}
    onSaveContact={contact.handleSaveContact}
  />
)
