/*
 * Holds the typed name and URL of a node form and works out on each render whether they can be
 * submitted.
 */
import { useState } from 'react'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectCustomNetworks } from '@/store/selectors/networkSelectors'
import type { Network } from '@/types'
import { nodeUrlError } from './nodeUrlError'

/** What the user types about a node, new or known. */
export function useNodeForm(edited?: Network) {
  const { LL } = useI18nContext()
  const customNetworks = useAppSelector(selectCustomNetworks)
  // `edited` gives the starting values at mount only; to show another node, the caller has to
  // remount.
  const [name, setName] = useState(edited?.name ?? '')
  const [url, setUrl] = useState(edited?.currentUrl ?? '')
  // A new form has an empty URL, which is an error at once. It blocks `isComplete` from the start,
  // but shows only after the first edit.
  const [isUrlTouched, setIsUrlTouched] = useState(false)
  // Leaves out the edited node, or its own unchanged URL would count as already used.
  const others = customNetworks.filter(({ id }) => id !== edited?.id)
  const error = nodeUrlError(url, others, LL)
  return {
    name,
    setName,
    url,
    setUrl: (text: string) => {
      setIsUrlTouched(true)
      setUrl(text)
    },
    urlError: isUrlTouched ? error : '',
    isComplete: name !== '' && error === '',
  }
}
