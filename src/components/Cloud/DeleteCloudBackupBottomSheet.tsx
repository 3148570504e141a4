/*
 * Tells the user that the backup was verified in the cloud, and offers to delete it from there.
 * The button deletes nothing itself: it hands over to the caller's next step and then has this
 * sheet closed.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useI18nContext } from '@/i18n'
import { DefaultBottomSheet } from '../Sheets/DefaultBottomSheet'
import { NoticeButton } from '../Sheets/NoticeButton'
import { useCloudName } from './useCloudName'

type Props = { onClose: () => void; onProceedToDelete: () => void; ref?: Ref<BottomSheetModal> }

/** The backup is there. */
export function DeleteCloudBackupBottomSheet({ onClose, onProceedToDelete, ref }: Props) {
  const { LL } = useI18nContext()
  const cloudType = useCloudName()
  // Both callbacks run within the same press: closing doesn't wait for anything that
  // onProceedToDelete may have started.
  const proceed = () => {
    onProceedToDelete()
    onClose()
  }
  return (
    <DefaultBottomSheet
      ref={ref}
      icon="icon-cloud"
      title={LL.SB_BACKUP_VERIFIED()}
      description={LL.SB_BACKUP_VERIFIED_DESCRIPTION({ cloudType, repeatCloudType: cloudType })}
      secondaryButton={
        <NoticeButton
          testID="delete-cloud-backup"
          variant="outline"
          title={LL.BTN_DELETE_BACKUP_FROM_CLOUD({ cloudType })}
          action={proceed}
        />
      }
    />
  )
}
