/*
 * Opens the backup sheet with a jailbreak warning for as long as a flag in the store asks for it.
 * The effect follows the flag, and an answer closes the sheet and lowers the flag, which ends the
 * warning for later mounts too.
 */
import { useEffect } from 'react'
import { SecurityAlertLight } from '@/design/artwork/illustrations'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectShowJailbrokeDeviceWarning } from '@/store/selectors/preferenceSelectors'
import { setShowJailbrokeDeviceWarning } from '@/store/slices/userPreferencesSlice'
import { BackupOffer } from './BackupOffer'

/** For a jailbroken phone, at each start until it is answered. */
export function DeviceJailBrokenWarningModal() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const isWanted = useAppSelector(selectShowJailbrokeDeviceWarning)
  const { ref, onOpen, onClose } = useBottomSheetModal()
  useEffect(() => {
    if (isWanted) onOpen()
  }, [isWanted, onOpen])
  // Only the two buttons lead here. A sheet that is closed in another way leaves the flag raised.
  const answer = () => {
    onClose()
    dispatch(setShowJailbrokeDeviceWarning(false))
  }
  return (
    <BackupOffer
      ref={ref}
      testId="DeviceJailBrokenWarningModal"
      icon={<SecurityAlertLight />}
      title={LL.DEVICE_JAILBROKE_MODAL_TITLE()}
      description={LL.DEVICE_JAILBROKE_MODAL_SUBTITLE()}
      onAnswer={answer}
    />
  )
}
