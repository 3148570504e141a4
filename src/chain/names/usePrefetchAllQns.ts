/*
 * Keeps the names of accounts and contacts loaded and copies them into the store. The query key
 * holds just the network, so a new address doesn't start a request by itself; one effect compares
 * the answer with the current addresses and asks again, and another dispatches each new answer.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useMemo } from 'react'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectAccountsState } from '@/store/selectors/accountSelectors'
import { selectContacts } from '@/store/selectors/contactSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { setAccountsQns } from '@/store/slices/accountSlice'
import { setContactsQns } from '@/store/slices/contactsSlice'
import { qnsNamesQuery } from './nameQueries'
import { hasNameService } from './nameService'

/** Loads the names of all accounts and contacts on the selected network, and stores them beside each. */
export function usePrefetchAllQns() {
  const dispatch = useAppDispatch()
  const network = useAppSelector(selectSelectedNetwork)
  const { accounts } = useAppSelector(selectAccountsState)
  const contacts = useAppSelector(selectContacts)
  // An address that is both an account and a contact is asked for once.
  const addresses = useMemo(
    () => [...new Set([...accounts, ...contacts].map(({ address }) => address.toLowerCase()))],
    [accounts, contacts],
  )

  const query = useQuery({ ...qnsNamesQuery(network, () => addresses), enabled: hasNameService(network) })
  const { data, isFetching, isError, refetch } = query

  const isIncomplete = useMemo(() => {
    // Comparing works because the answer repeats the addresses as they were sent, in lower case.
    const answered = new Set(data?.map(({ address }) => address))
    return !!data && addresses.some(address => !answered.has(address))
  }, [data, addresses])
  useEffect(() => {
    // Without the `isError` check, a failed request would start the next one at once, without end.
    if (isIncomplete && !isFetching && !isError) refetch()
  }, [isIncomplete, isFetching, isError, refetch])

  useEffect(() => {
    if (!data) return
    dispatch(setAccountsQns(data))
    dispatch(setContactsQns(data))
  }, [data, dispatch])

  return query
}
