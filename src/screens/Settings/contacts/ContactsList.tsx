/*
 * Lists contacts in rows that can be swiped and pressed. The address in openRow decides which row
 * is told that it is open, and a row changes it through setSelectedItem. The rows also share a map
 * of swipe handles, through which a press closes them before the contact goes to onEdit. Removal
 * goes straight to onRemove.
 */
import { FlashList } from '@shopify/flash-list'
import { useCallback, useRef, useState } from 'react'
import { SwipeableRow } from '@/components/SwipeableRow/SwipeableRow'
import { closeRows, type SwipeHandle } from '@/components/SwipeableRow/swipeHandles'
import type { Contact } from '@/types'
import { ContactDetailBox } from './ContactDetailBox'

type Props = {
  contacts: Contact[]
  onEdit: (contact: Contact) => void
  onRemove: (contact: Contact) => void
}

/**
 * The address identifies a row here, in itemKey and in openRow, so it must be unique among the
 * contacts.
 */
const keyOf = ({ address }: Contact) => address

export function ContactsList({ contacts, onEdit, onRemove }: Props) {
  const rows = useRef(new Map<string, SwipeHandle>())
  const [openRow, setOpenRow] = useState<string>()
  const edit = useCallback(
    (contact: Contact) => {
      closeRows(rows)
      onEdit(contact)
    },
    [onEdit],
  )
  // openRow is a dependency here and also the list's extraData: opening a row leaves the contacts
  // unchanged, and without extraData FlashList would have no sign that its rows need drawing
  // again.
  const renderItem = useCallback(
    ({ item, index }: { item: Contact; index: number }) => (
      <SwipeableRow
        item={item}
        itemKey={item.address}
        testID={`contact-row-${index}`}
        xMargins={16}
        swipeableItemRefs={rows}
        isOpen={openRow === item.address}
        setSelectedItem={row => setOpenRow(row?.address)}
        handleTrashIconPress={onRemove}
        onPress={edit}
      >
        <ContactDetailBox contact={item} />
      </SwipeableRow>
    ),
    [openRow, onRemove, edit],
  )
  return (
    <FlashList
      testID="contacts-list"
      data={contacts}
      extraData={openRow}
      keyExtractor={keyOf}
      renderItem={renderItem}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingVertical: 20 }}
    />
  )
}
