/*
 * Tells the user that the backup in the cloud can't be read, and offers to back up again in its
 * place or to delete it. Both choices are only passed on to the caller, which does the work.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { DefaultBottomSheet } from '../Sheets/DefaultBottomSheet'
import { NoticeButton } from '../Sheets/NoticeButton'
import { useCloudName } from './useCloudName'

/**
 * Neither press closes the sheet here, so a handler that wants it gone has to do that itself,
 * through the modal behind `ref`.
 */
type Props = { onReplace: () => void; onDelete: () => void; ref?: Ref<BottomSheetModal> }

/** There is a backup, and it can't restore the wallet. */
export function UnreadableCloudBackupBottomSheet({ onReplace, onDelete, ref }: Props) {
  const { LL } = useI18nContext()
  // Fills the description and the delete button; the main button has a whole text of its own for
  // each platform.
  const cloudType = useCloudName()
  return (
    <DefaultBottomSheet
      ref={ref}
      icon="icon-alert-circle"
      title={LL.COMMON_OOPS()}
      description={LL.SB_BACKUP_UNREADABLE({ cloudType })}
      mainButton={
        <NoticeButton
          testID="replace-unreadable-backup"
          title={isIOS() ? LL.BTN_BACKUP_TO_ICLOUD() : LL.BTN_BACKUP_TO_DRIVE()}
          action={onReplace}
        />
      }
      secondaryButton={
        <NoticeButton
          testID="delete-unreadable-backup"
          variant="outline"
          title={LL.BTN_DELETE_BACKUP_FROM_CLOUD({ cloudType })}
          action={onDelete}
        />
      }
    />
  )
}
