import { useCallback, useMemo } from 'react'
import { loadQnsFromCache } from '@/chain/names/nameQueries'
import { useAppSelector } from '@/store/hooks'
import { selectOtherAccounts } from '@/store/selectors/accountSelectors'
import { selectKnownContacts } from '@/store/selectors/contactSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { AddressUtils } from '@/utils/AddressUtils'
import { filterRecipients } from './filterRecipients'

type Options = { searchText: string; selectedAddress: string }

/** The contacts and other accounts that the user can send to. */
export function useSearchContactsAndAccounts({ searchText, selectedAddress }: Options) {
  const network = useAppSelector(selectSelectedNetwork)
  const accounts = useAppSelector(selectOtherAccounts)
  const contacts = useAppSelector(selectKnownContacts)

  const search = <T extends (typeof accounts | typeof contacts)[number]>(list: readonly T[]) =>
    filterRecipients(
      list.map(entry => ({
        ...entry,
        qnsName: loadQnsFromCache(entry.address, network)?.name || entry.qnsName,
      })),
      searchText,
      selectedAddress,
    )
  const accountsAndContacts = useMemo(() => [...accounts, ...contacts], [accounts, contacts])
  const isKnown = useCallback(
    (address: string) =>
      accountsAndContacts.some(entry => AddressUtils.compareAddresses(entry.address, address)),
    [accountsAndContacts],
  )
  return { filteredContacts: search(contacts), filteredAccounts: search(accounts), isKnown }
}
