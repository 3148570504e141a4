/*
 * Warns before a B4LT transfer and offers to send anyway or to cancel. It only passes the choice
 * on; the host proceeds and closes the sheet.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { useI18nContext } from '@/i18n'
import { DefaultBottomSheet } from './DefaultBottomSheet'
import { NoticeButton } from './NoticeButton'

/**
 * Dragging the sheet down calls neither callback, so don't count on one of them for cleanup.
 */
type Props = { onConfirm: () => void; onClose: () => void; ref?: Ref<BottomSheetModal> }

export function SendB4ltWarningBottomSheet({ onConfirm, onClose, ref }: Props) {
  const { LL } = useI18nContext()
  return (
    <DefaultBottomSheet
      ref={ref}
      icon="icon-alert-triangle"
      title={LL.SEND_B4LT_TITLE()}
      description={LL.SEND_B4LT_DESCRIPTION()}
      mainButton={<NoticeButton testID="send-b4lt-confirm" title={LL.BTN_SEND_ANYWAY()} action={onConfirm} />}
      secondaryButton={
        <NoticeButton
          testID="send-b4lt-cancel"
          variant="outline"
          title={LL.COMMON_BTN_CANCEL()}
          action={onClose}
        />
      }
    />
  )
}
