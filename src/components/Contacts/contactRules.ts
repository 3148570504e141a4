import { address as addressKit } from '@/chainkit/address'
import type { TranslationFunctions } from '@/i18n'
import type { Contact } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'

const LONGEST_NAME = 19

type Others = { LL: TranslationFunctions; others: readonly Contact[] }

/** The contacts that an edited one must differ from. It is known by its address: records are replaced. */
export const withoutContact = (contacts: readonly Contact[], contact?: Contact): readonly Contact[] =>
  contact
    ? contacts.filter(({ address }) => !AddressUtils.compareAddresses(address, contact.address))
    : contacts

export function nameError(name: string, { LL, others }: Others, mustBeUnique: boolean): string {
  if (!name) return LL.ERROR_REQUIRED_FIELD()
  if (name.length > LONGEST_NAME) return LL.ERROR_MAX_INPUT_LENGTH()
  return mustBeUnique && others.some(({ alias }) => alias === name) ? LL.ERROR_NAME_ALREADY_EXISTS() : ''
}

/** An address as the store takes it; any other text stays as it is. */
export const storedForm = (text: string): string =>
  AddressUtils.isValid(text) ? addressKit.toChecksumed(HexUtils.addPrefix(text)) : text

export function addressError(text: string, { LL, others }: Others): string {
  if (!text) return LL.ERROR_REQUIRED_FIELD()
  if (!AddressUtils.isValid(text) || AddressUtils.hasWrongChecksum(text)) return LL.ERROR_ADDRESS_INVALID()
  const isTaken = others.some(({ address }) => AddressUtils.compareAddresses(address, text))
  return isTaken ? LL.ERROR_ADDRESS_EXISTS() : ''
}
