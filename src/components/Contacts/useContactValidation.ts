import { useCallback, useMemo } from 'react'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectContacts } from '@/store/selectors/contactSelectors'
import type { Contact } from '@/types'
import { addressError, nameError, withoutContact } from './contactRules'

/** Each function gives the error text of a field, empty while it is valid. `contact` is the one being edited. */
export function useContactValidation(checkUniqueName: boolean, contact?: Contact) {
  const { LL } = useI18nContext()
  const contacts = useAppSelector(selectContacts)
  const rules = useMemo(() => ({ LL, others: withoutContact(contacts, contact) }), [LL, contacts, contact])

  const validateName = useCallback(
    (name: string) => nameError(name, rules, checkUniqueName),
    [rules, checkUniqueName],
  )
  const validateAddress = useCallback((address: string) => addressError(address, rules), [rules])
  return { validateName, validateAddress }
}
