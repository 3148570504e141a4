/*
 * Tells the user that the backup succeeded, naming iCloud on iOS and Google Drive elsewhere.
 * Panning down doesn't close the sheet, so the OK button is the way on, and what happens then is
 * up to the caller's onConfirm. The caller reaches the modal through ref.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { DefaultBottomSheet } from '../Sheets/DefaultBottomSheet'
import { NoticeButton } from '../Sheets/NoticeButton'

type Props = { onConfirm: () => void; ref?: Ref<BottomSheetModal> }

export function BackupSuccessfulBottomSheet({ onConfirm, ref }: Props) {
  const { LL } = useI18nContext()
  const cloudType = isIOS() ? LL.ICLOUD() : LL.GOOGLE_DRIVE()
  return (
    <DefaultBottomSheet
      ref={ref}
      icon="icon-check-circle"
      title={LL.BACKUP_SUCCESSFUL_TITLE()}
      description={LL.BACKUP_SUCCESSFUL_DESCRIPTION({ cloudType })}
      mainButton={
        <NoticeButton testID="backup-successful-ok" title={LL.COMMON_BTN_OK()} action={onConfirm} />
      }
      enablePanDownToClose={false}
    />
  )
}
