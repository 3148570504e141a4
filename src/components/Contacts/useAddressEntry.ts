/*
 * Passes each text to `useRecipientEntry` and writes the outcome to the host. Typed text reaches
 * the host before the lookup, scanned text only after it.
 */
import { useCallback } from 'react'
import { useEntryNotice } from '@/components/Notices/useEntryNotice'
import { useI18nContext } from '@/i18n'
import { isName } from './recipientEntry'
import { useRecipientEntry } from './useRecipientEntry'

/** An address field, held by its host, that also takes names: the address of a name replaces it. */
export function useAddressEntry(setAddress: (text: string) => void) {
  const { LL } = useI18nContext()
  const { type, scan } = useRecipientEntry()
  const { warn, withdraw } = useEntryNotice()

  const typeAddress = useCallback(
    async (text: string) => {
      withdraw()
      setAddress(text)
      const { outcome, address } = await type(text)
      // Text that is no name already stands in the field as typed. An outdated answer must not
      // overwrite newer text.
      if (!isName(text) || outcome === 'outdated') return
      if (outcome === 'unregistered') warn(LL.NOTIFICATION_DOMAIN_NAME_NOT_FOUND())
      else setAddress(address)
    },
    [LL, type, setAddress, warn, withdraw],
  )
  const scanAddress = useCallback(
    async (text: string) => {
      withdraw()
      const { outcome, address } = await scan(text)
      // A scanned name without an address leaves the field as it was, with no notice.
      if (!isName(text)) setAddress(text)
      else if (outcome !== 'outdated' && outcome !== 'unregistered') setAddress(address)
    },
    [scan, setAddress, withdraw],
  )
  return { typeAddress, scanAddress }
}
