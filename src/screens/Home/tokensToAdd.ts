import { Proxenta } from '@/constants/tokens'
import { AddressUtils } from '@/utils/AddressUtils'

/** Tokens that the account may hold without listing them. The indexer need not know of Proxenta's. */
export function tokensToAdd(missingSuggested: readonly string[], proxentaBalance = '0'): string[] {
  const isSuggested = missingSuggested.some(address =>
    AddressUtils.compareAddresses(address, Proxenta.address),
  )
  return proxentaBalance === '0' || isSuggested
    ? [...missingSuggested]
    : [...missingSuggested, Proxenta.address]
}
