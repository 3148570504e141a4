import type { Account, Contact } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

type Named = Pick<Contact | Account, 'alias' | 'address'>

/** What the user calls an address: contacts go before own accounts. */
export const partyName = (
  address: string,
  contacts: readonly Named[],
  visibleAccounts: readonly Named[],
): string | undefined =>
  [...contacts, ...visibleAccounts].find(named => AddressUtils.compareAddresses(named.address, address))
    ?.alias
