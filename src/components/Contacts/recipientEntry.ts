import { AddressUtils } from '@/utils/AddressUtils'

/** The field of the recipient screen, and whom it or the list below it has chosen. */
export interface RecipientEntry {
  text: string
  /** Empty while nobody is chosen. */
  address: string
  /** The address came from the field: it goes when the text changes. One tapped in the list stays. */
  isFromText: boolean
  /** The text's address is being looked up. */
  isResolving: boolean
}

export const noRecipient: RecipientEntry = { text: '', address: '', isFromText: false, isResolving: false }

export const isName = (text: string): boolean => text.includes('.qsk')

export function typeRecipient(entry: RecipientEntry, text: string): RecipientEntry {
  const typed = text.trim()
  if (!isName(typed) && AddressUtils.regexPattern().test(typed) && !AddressUtils.hasWrongChecksum(typed)) {
    return { text, address: typed, isFromText: true, isResolving: false }
  }
  const address = entry.isFromText ? '' : entry.address
  return { text, address, isFromText: false, isResolving: isName(typed) }
}

/** A tap also ends a lookup, which would replace the choice. */
export const tapRecipient = (entry: RecipientEntry, address: string): RecipientEntry => ({
  ...entry,
  address,
  isFromText: false,
  isResolving: false,
})

/** A scanned code replaces text and choice. */
export const scanRecipient = (text: string): RecipientEntry => typeRecipient(noRecipient, text)

/** Whether the answer to this text is still wanted. */
export const isAwaiting = (entry: RecipientEntry, asked: string): boolean =>
  entry.isResolving && entry.text === asked

/** `address` is absent when the name stands for nobody. */
export function resolveRecipient(entry: RecipientEntry, asked: string, address?: string): RecipientEntry {
  if (!isAwaiting(entry, asked)) return entry
  return address
    ? { text: asked, address, isFromText: true, isResolving: false }
    : { ...entry, isResolving: false }
}

/** Shows the name of an address that still stands in the field. */
export const nameRecipient = (entry: RecipientEntry, address: string, name: string): RecipientEntry =>
  name && entry.text === address ? { ...entry, text: name } : entry
