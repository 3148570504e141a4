import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { useCheckWalletBackup } from '@/components/hooks/useCheckWalletBackup'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectLastBackupRequestTimestamp } from '@/store/selectors/preferenceSelectors'
import { setLastBackupRequestTimestamp } from '@/store/slices/userPreferencesSlice'
import { BackupOffer } from './BackupOffer'
import { isBackupRequestDue } from './isBackupRequestDue'

/** Opens for a wallet whose phrase nobody has written down. */
export function DeviceBackupBottomSheet() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const account = useAppSelector(selectSelectedAccount)
  const needsBackup = useCheckWalletBackup(account)
  const address = account.device?.rootAddress ?? ''
  const lastAsked = useAppSelector(selectLastBackupRequestTimestamp)?.[address]
  const { ref, onOpen, onClose } = useBottomSheetModal()
  // The page of a backup that turns out to be gone has its own way to make another.
  const isInView = useIsFocused()

  useEffect(() => {
    if (!needsBackup) {
      if (lastAsked !== undefined) dispatch(setLastBackupRequestTimestamp({ address }))
      return
    }
    if (!isInView) return
    const now = Math.floor(Date.now() / 1000)
    if (!isBackupRequestDue(lastAsked, now)) return
    // However the sheet is closed counts as an answer.
    dispatch(setLastBackupRequestTimestamp({ address, timestamp: now }))
    onOpen()
  }, [needsBackup, isInView, address, lastAsked, dispatch, onOpen])

  return (
    <BackupOffer
      ref={ref}
      testId="DeviceBackupBottomSheet"
      icon="icon-shield-alert"
      title={LL.DEVICE_BACKUP_MODAL_TITLE()}
      description={LL.DEVICE_BACKUP_MODAL_SUBTITLE()}
      onAnswer={onClose}
    />
  )
}
