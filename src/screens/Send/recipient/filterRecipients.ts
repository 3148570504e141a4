import { AddressUtils } from '@/utils/AddressUtils'

interface Candidate {
  address: string
  alias: string
  qnsName?: string
}

/** Entries that the search text fits, and the chosen one in any case. */
export function filterRecipients<T extends Candidate>(
  candidates: readonly T[],
  searchText: string,
  selectedAddress: string,
): T[] {
  const wanted = searchText.trim().toLowerCase()
  return candidates.filter(
    ({ address, alias, qnsName = '' }) =>
      AddressUtils.compareAddresses(address, selectedAddress) ||
      [alias, address, qnsName].some(text => text.toLowerCase().includes(wanted)),
  )
}
