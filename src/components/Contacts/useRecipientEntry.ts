import { useCallback, useEffect, useRef, useState } from 'react'
import { ZERO_ADDRESS } from '@/chain/names/nameService'
import { useQns } from '@/chain/names/useQns'
import {
  isAwaiting,
  nameRecipient,
  noRecipient,
  type RecipientEntry,
  resolveRecipient,
  scanRecipient,
  tapRecipient,
  typeRecipient,
} from './recipientEntry'

export type EntryOutcome =
  | 'chosen'
  /** The text is neither an address nor a name. */
  | 'none'
  | 'unregistered'
  /** Something else was entered while the name was looked up. */
  | 'outdated'

const RETRY_MS = 5000

/** A field that takes addresses and names. What was entered last counts: late answers change nothing. */
export function useRecipientEntry() {
  const { getQnsAddress, getQnsName } = useQns()
  const [entry, setEntry] = useState(noRecipient)

  // Lookups end long after the drawing that began them.
  const latest = useRef(entry)
  const update = useCallback((next: RecipientEntry) => {
    latest.current = next
    setEntry(next)
  }, [])
  useEffect(
    () => () => {
      latest.current = noRecipient
    },
    [],
  )

  const enter = useCallback(
    async (next: RecipientEntry): Promise<{ outcome: EntryOutcome; address: string }> => {
      update(next)
      if (!next.isResolving) return { outcome: next.isFromText ? 'chosen' : 'none', address: next.address }
      let found: string | undefined
      while (found === undefined) {
        found = await getQnsAddress(next.text)
        if (!isAwaiting(latest.current, next.text)) return { outcome: 'outdated', address: '' }
        // Nobody could be asked.
        if (found === undefined) await new Promise(resolve => setTimeout(resolve, RETRY_MS))
      }
      const address = found === ZERO_ADDRESS ? undefined : found
      update(resolveRecipient(latest.current, next.text, address))
      if (address) return { outcome: 'chosen', address }
      return { outcome: 'unregistered', address: '' }
    },
    [getQnsAddress, update],
  )

  return {
    entry,
    /** Somebody is chosen, and no lookup is about to choose somebody else. */
    isReady: entry.address !== '' && !entry.isResolving,
    type: useCallback((text: string) => enter(typeRecipient(latest.current, text)), [enter]),
    scan: useCallback((text: string) => enter(scanRecipient(text)), [enter]),
    tap: useCallback((address: string) => update(tapRecipient(latest.current, address)), [update]),
    clear: useCallback(() => update(noRecipient), [update]),
    /** Shows an address by its name, where it has one. */
    showName: useCallback(
      async (address: string) => {
        const [named] = await getQnsName(address)
        update(nameRecipient(latest.current, address, named?.name ?? ''))
      },
      [getQnsName, update],
    ),
  }
}
