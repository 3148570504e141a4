/*
 * Asks once more before an app is disconnected and shows which one it is. The parent owns the
 * sheet through the ref and does the actual disconnecting in onConfirm.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { SheetButtons } from '@/components/Sheets/SheetButtons'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { ConnectedAppBox } from './ConnectedAppBox'
import type { ConnectedAppItem } from './connectedApps'

type Props = {
  connectedApp: ConnectedAppItem | undefined
  onConfirm: (connectedApp: ConnectedAppItem) => void
  onCancel: () => void
  ref: Ref<BottomSheetModal>
}

export function ConfirmDisconnectBottomSheet({ connectedApp, onConfirm, onCancel, ref }: Props) {
  const { LL, toUpper } = useI18nContext()
  // onCancel doubles as the way to close the sheet, so it runs after a confirmation too. It must
  // therefore do no more than close: undoing something there would also undo a confirmed
  // disconnection. Without an app, confirming just closes.
  const confirm = () => {
    if (connectedApp) onConfirm(connectedApp)
    onCancel()
  }
  return (
    <BaseBottomSheet ref={ref} dynamicHeight>
      <BaseView gap={24} testID="ConfirmDisconnectBottomSheet">
        <BaseText typographyFont="subTitleBold" role="heading">
          {LL.SB_CONFIRM_OPERATION()}
        </BaseText>
        {connectedApp ? <ConnectedAppBox connectedApp={connectedApp} /> : null}
        <SheetButtons
          testID="disconnect"
          confirmTitle={toUpper(LL.COMMON_BTN_CONFIRM())}
          onConfirm={confirm}
          onCancel={onCancel}
        />
      </BaseView>
    </BaseBottomSheet>
  )
}
