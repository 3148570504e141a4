import type { Account } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

/** Who signed, as the wallet writes it: dApps compare the text with the address that they were given. */
export const signerOf = (accounts: readonly Account[], origin = ''): string =>
  accounts.find(({ address }) => AddressUtils.compareAddresses(address, origin))?.address ?? origin
