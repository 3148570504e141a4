/*
 * Brings typing, scanning and tapping together in one recipient entry. Its text and address filter
 * the lists, and isKnown from those lists decides whether a scan goes straight on or stays for the
 * user to confirm.
 */
import { useCallback, useEffect, useRef } from 'react'
import { Keyboard } from 'react-native'
import { type EntryOutcome, useRecipientEntry } from '@/components/Contacts/useRecipientEntry'
import { useEntryNotice } from '@/components/Notices/useEntryNotice'
import { useCameraBottomSheet } from '@/components/QRCode/useCameraBottomSheet'
import { useI18nContext } from '@/i18n'
import { ScanTarget } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { useSearchContactsAndAccounts } from './useSearchContactsAndAccounts'

const targets = [ScanTarget.ADDRESS, ScanTarget.QNS]

/** The choice of a recipient: typed, pasted, scanned, looked up by name or tapped in the lists. */
export function useSearchOrScanInput(goOnWithKnown: (address: string) => void) {
  const { LL } = useI18nContext()
  const recipient = useRecipientEntry()
  const { entry } = recipient
  const { warn, withdraw } = useEntryNotice()
  const { isKnown, ...lists } = useSearchContactsAndAccounts({
    searchText: entry.text,
    selectedAddress: entry.address,
  })

  const warnOfMistake = (text: string) => {
    // The old notice goes first, so that it can't outlast the text it was about.
    withdraw()
    if (AddressUtils.hasWrongChecksum(text.trim())) warn(LL.ERROR_INVALID_ADDRESS())
  }
  const warnOfUnregistered = (outcome: EntryOutcome) => {
    if (outcome === 'unregistered') warn(LL.NOTIFICATION_DOMAIN_NAME_NOT_FOUND())
  }

  // A wrong checksum is reported before the wait, as it needs no lookup; an unregistered name can
  // only be reported after it.
  const type = async (text: string) => {
    warnOfMistake(text)
    const { outcome } = await recipient.type(text)
    warnOfUnregistered(outcome)
    if (outcome === 'chosen') Keyboard.dismiss()
  }

  const scan = async (text: string) => {
    warnOfMistake(text)
    const { outcome, address } = await recipient.scan(text)
    warnOfUnregistered(outcome)
    // A scanned name without an address is wiped, while a typed one stays to be corrected.
    if (outcome === 'unregistered') recipient.clear()
    if (outcome !== 'chosen') return
    // Going on comes before showName, so the next screen doesn't wait for the name.
    if (isKnown(address)) goOnWithKnown(address)
    await recipient.showName(address)
  }

  // The sheet keeps its scanner from drawing to drawing.
  const latestScan = useRef(scan)
  // Runs after each drawing. Without it the unchanging onScan would keep calling the first scan,
  // with its outdated isKnown and goOnWithKnown.
  useEffect(() => {
    latestScan.current = scan
  })
  const onScan = useCallback((text: string) => void latestScan.current(text), [])
  const { RenderCameraModal, handleOpenCamera } = useCameraBottomSheet({ onScan, targets })

  return {
    searchText: entry.text,
    selectedAddress: entry.address,
    isReady: recipient.isReady,
    isResolving: entry.isResolving,
    setSearchText: type,
    setSelectedAddress: recipient.tap,
    isKnown,
    ...lists,
    RenderCameraModal,
    handleOpenCamera,
  }
}
