import { useCallback, useEffect, useRef, useState } from 'react'
import { Keyboard } from 'react-native'
import { ZERO_ADDRESS } from '@/chain/names/nameService'
import { useQns } from '@/chain/names/useQns'
import { useCameraBottomSheet } from '@/components/QRCode/useCameraBottomSheet'
import { useI18nContext } from '@/i18n'
import { showWarningToast } from '@/platform/toast'
import { ScanTarget } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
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
import { useSearchContactsAndAccounts } from './useSearchContactsAndAccounts'

const targets = [ScanTarget.ADDRESS, ScanTarget.QNS]

/** The choice of a recipient: typed, pasted, scanned, looked up by name or tapped in the lists. */
export function useSearchOrScanInput(goOnWithKnown: (address: string) => void) {
  const { LL } = useI18nContext()
  const { getQnsAddress, getQnsName } = useQns()
  const [entry, setEntry] = useState(noRecipient)
  const { isKnown, ...lists } = useSearchContactsAndAccounts({
    searchText: entry.text,
    selectedAddress: entry.address,
  })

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

  /** Whether the name's address was found and is still wanted. */
  const resolve = async (name: string): Promise<boolean> => {
    const address = await getQnsAddress(name)
    if (!isAwaiting(latest.current, name)) return false
    const isFound = address !== undefined && address !== ZERO_ADDRESS
    if (address === ZERO_ADDRESS) showWarningToast({ text1: LL.NOTIFICATION_DOMAIN_NAME_NOT_FOUND() })
    update(resolveRecipient(latest.current, name, isFound ? address : undefined))
    return isFound
  }

  const warnOfMistake = (text: string) => {
    if (AddressUtils.hasWrongChecksum(text.trim())) showWarningToast({ text1: LL.ERROR_INVALID_ADDRESS() })
  }

  const type = async (text: string) => {
    warnOfMistake(text)
    update(typeRecipient(latest.current, text))
    const isChosen = latest.current.isResolving ? await resolve(text) : latest.current.isFromText
    if (isChosen) Keyboard.dismiss()
  }

  const scan = async (text: string) => {
    warnOfMistake(text)
    update(scanRecipient(text))
    if (latest.current.isResolving && !(await resolve(text))) {
      if (latest.current.text === text) update(noRecipient)
      return
    }
    const { address } = latest.current
    if (!address) return
    if (isKnown(address)) goOnWithKnown(address)
    const [named] = await getQnsName(address)
    update(nameRecipient(latest.current, address, named?.name ?? ''))
  }

  // The sheet keeps its scanner from drawing to drawing.
  const latestScan = useRef(scan)
  useEffect(() => {
    latestScan.current = scan
  })
  const onScan = useCallback((text: string) => void latestScan.current(text), [])
  const { RenderCameraModal, handleOpenCamera } = useCameraBottomSheet({ onScan, targets })

  return {
    searchText: entry.text,
    selectedAddress: entry.address,
    /** Somebody is chosen, and no lookup is about to choose somebody else. */
    isReady: entry.address !== '' && !entry.isResolving,
    setSearchText: type,
    setSelectedAddress: (address: string) => update(tapRecipient(latest.current, address)),
    isKnown,
    ...lists,
    RenderCameraModal,
    handleOpenCamera,
  }
}
