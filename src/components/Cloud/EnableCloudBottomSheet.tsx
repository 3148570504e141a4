/*
 * Tells the user of an iCloud problem, with one button that calls onClose. The texts are the
 * iCloud ones on whichever platform it is drawn, so the caller decides when it fits.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useI18nContext } from '@/i18n'
import { DefaultBottomSheet } from '../Sheets/DefaultBottomSheet'
import { NoticeButton } from '../Sheets/NoticeButton'

type Props = { onClose: () => void; ref?: Ref<BottomSheetModal> }

export function EnableCloudBottomSheet({ onClose, ref }: Props) {
  const { LL } = useI18nContext()
  return (
    <DefaultBottomSheet
      ref={ref}
      testId="EnableCloudBottomSheet"
      icon="icon-alert-circle"
      title={LL.ALERT_TITLE_ICLOUD_ERROR()}
      description={LL.ALERT_MSG_ICLOUD_ERROR()}
      secondaryButton={<NoticeButton variant="outline" title={LL.COMMON_BTN_OK()} action={onClose} />}
    />
  )
}
