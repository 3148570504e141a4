/*
 * Adds registered names to the contacts and other accounts of the store, then filters both by the
 * text and the chosen address. Whether an address is known is asked of the full lists, so a search
 * doesn't change the answer.
 */
import { useCallback, useMemo } from 'react'
import { qnsNamesQueryKey } from '@/chain/names/nameQueries'
import { queryClient } from '@/chain/queryClient'
import { useAppSelector } from '@/store/hooks'
import { selectOtherAccounts } from '@/store/selectors/accountSelectors'
import { selectKnownContacts } from '@/store/selectors/contactSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import type { QnsEntry } from '@/utils/AddressUtils'
import { filterRecipients } from './filterRecipients'

type Options = { searchText: string; selectedAddress: string }

/** The contacts and other accounts that the user can send to. */
export function useSearchContactsAndAccounts({ searchText, selectedAddress }: Options) {
  const network = useAppSelector(selectSelectedNetwork)
  const accounts = useAppSelector(selectOtherAccounts)
  const contacts = useAppSelector(selectKnownContacts)

  // Read from the cache without a fetch; with nothing cached, entries keep the qnsName they came
  // with.
  const names = queryClient.getQueryData<QnsEntry[]>(qnsNamesQueryKey(network.genesis.id))

  const known = useMemo(() => {
    const nameOf = new Map(names?.map(({ address, name }) => [address.toLowerCase(), name]))
    const withName = <T extends { address: string; qnsName?: string }>(entry: T): T => {
      // A cached name wins over the entry's own, and an empty one falls back to it.
      const qnsName = nameOf.get(entry.address.toLowerCase()) || entry.qnsName
      // An entry whose name stays the same is passed on as the same object.
      return qnsName === entry.qnsName ? entry : { ...entry, qnsName }
    }
    return { accounts: accounts.map(withName), contacts: contacts.map(withName) }
  }, [accounts, contacts, names])

  const addresses = useMemo(
    () => new Set([...accounts, ...contacts].map(({ address }) => address.toLowerCase())),
    [accounts, contacts],
  )
  // Both sides are lowercased, so a checksummed address finds one stored in lowercase.
  const isKnown = useCallback((address: string) => addresses.has(address.toLowerCase()), [addresses])
  return {
    filteredContacts: filterRecipients(known.contacts, searchText, selectedAddress),
    filteredAccounts: filterRecipients(known.accounts, searchText, selectedAddress),
    isKnown,
  }
}
