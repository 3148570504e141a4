/*
 * Asks the user to confirm the deletion of a cloud backup, with a red button to go on and an
 * outlined one to cancel. Nothing is deleted here: the caller does it in onConfirm and reports its
 * progress back through isLoading. The cloud's name in the description comes from useCloudName.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { DefaultBottomSheet } from '../Sheets/DefaultBottomSheet'
import { NoticeButton } from '../Sheets/NoticeButton'
import { useCloudName } from './useCloudName'

type Props = {
  onClose: () => void
  onConfirm: () => void
  /**
   * Swaps the title of the confirm button for the one that tells of a running deletion.
   */
  isLoading?: boolean
  ref?: Ref<BottomSheetModal>
}

export function ConfirmDeleteCloudBackupBottomSheet({ onClose, onConfirm, isLoading = false, ref }: Props) {
  const { LL } = useI18nContext()
  const cloudType = useCloudName()
  return (
    <DefaultBottomSheet
      ref={ref}
      icon="icon-trash-2"
      title={LL.SB_CONFIRM_DELETE()}
      description={LL.SB_CONFIRM_DELETE_DESCRIPTION({ cloudType })}
      mainButton={
        <NoticeButton
          testID="confirm-delete-cloud-backup"
          bgColor={COLORS.RED_600}
          textColor={COLORS.WHITE}
          title={isLoading ? LL.SB_DELETING_CLOUD_BACKUP() : LL.BTN_DELETE_BACKUP_FROM_CLOUD_CONFIRM()}
          action={onConfirm}
        />
      }
      secondaryButton={<NoticeButton variant="outline" title={LL.COMMON_BTN_CANCEL()} action={onClose} />}
    />
  )
}
