/*
 * Checks once after mounting whether Android's location services are on, and opens a sheet if they
 * are off. Its button asks the system to turn them on, then tells the caller and closes. On other
 * systems the check is skipped and the sheet stays shut.
 */
import { useEffect, useRef } from 'react'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { openAppSettings } from '@/platform/links'
import { areLocationServicesOn, turnLocationServicesOn } from '@/platform/location'
import { isAndroid } from '@/platform/os'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { FacilitySheet } from './FacilitySheet'

const SETTLING_MS = 100

/** Android finds devices nearby only with its location services on. */
export function LocationStatusBottomSheet({ onEnabled }: { onEnabled?: () => void }) {
  const { LL } = useI18nContext()
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // Remembers a first refusal for as long as the component is mounted; nothing drawn depends on
  // it, so a ref will do.
  const hasFailed = useRef(false)

  useEffect(() => {
    if (!isAndroid()) return
    // Clearing the timer can't stop a check that has already begun; this flag keeps its late
    // answer from opening the sheet.
    let isOpen = true
    const timer = setTimeout(async () => {
      // A check that fails counts as on, so nobody is bothered without a known reason.
      const isOn = await areLocationServicesOn().catch(() => true)
      if (isOpen && !isOn) onOpen()
    }, SETTLING_MS)
    return () => {
      isOpen = false
      clearTimeout(timer)
    }
  }, [onOpen])

  const enable = async () => {
    try {
      await turnLocationServicesOn()
      onEnabled?.()
    } catch (cause) {
      warn(ERROR_EVENTS.LEDGER, 'The location services stay off', cause)
      // The user may have said no, or the system may be unable to ask: only a second time tells.
      if (!hasFailed.current) {
        hasFailed.current = true
        return
      }
      // A failure is swallowed here so that the sheet still closes below.
      await openAppSettings().catch(() => {})
    }
    onClose()
  }
  return (
    <FacilitySheet
      ref={ref}
      testID="LocationStatusBottomSheet"
      title={LL.ALERT_TITLE_ENABLE_LOCATION()}
      message={LL.ALERT_MSG_ENABLE_LOCATION()}
      button={LL.BTN_ENABLE()}
      onPress={enable}
    />
  )
}
