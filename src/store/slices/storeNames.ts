/*
 * Sets name service names directly on the given items, so a reducer has to pass items of its
 * draft.
 */
import { AccountUtils } from '@/utils/AccountUtils'
import type { QnsEntry } from '@/utils/AddressUtils'
import { HexUtils } from '@/utils/HexUtils'

/**
 * Prefix and letter case are dropped so that different spellings of an address meet.
 */
const keyOf = (address: string) => HexUtils.removePrefix(address).toLowerCase()

/** Writes the names of the name service beside those whose addresses have one. */
export function storeNames(list: { address: string; qnsName?: string }[], entries: QnsEntry[]): void {
  const entryOf = new Map(entries.map(entry => [keyOf(entry.address), entry]))
  for (const item of list) {
    const entry = entryOf.get(keyOf(item.address))
    if (!entry) continue
    const { qnsName } = AccountUtils.updateAccountQns(item, [entry])
    if (qnsName !== undefined) item.qnsName = qnsName
  }
}
