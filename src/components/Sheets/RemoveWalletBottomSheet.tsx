/*
 * Puts the removal warning and two buttons around whatever wallet view the host passes as
 * children.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { ReactNode, Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { SheetButtons } from './SheetButtons'

type Props = {
  onConfirm: () => void
  onClose: () => void
  /** The wallet that would go. */
  children: ReactNode
  /**
   * Left out, SheetButtons uses its own default and the ids become "sheet-confirm" and
   * "sheet-cancel".
   */
  buttonsTestID?: string
  ref?: Ref<BottomSheetModal>
}

/** Asks before a wallet is removed, from the phone or from a backup. */
export function RemoveWalletBottomSheet({ onConfirm, onClose, children, buttonsTestID, ref }: Props) {
  const { LL, toUpper } = useI18nContext()
  // onConfirm goes first, while the host still has its selection, which onClose may reset. onClose
  // also serves as onDismiss, so it has to bear being called more than once.
  const confirm = () => {
    onConfirm()
    onClose()
  }
  return (
    <BaseBottomSheet
      ref={ref}
      dynamicHeight
      title={LL.BTN_REMOVE_WALLET()}
      contentStyle={{ gap: 16 }}
      onDismiss={onClose}
    >
      <BaseText typographyFont="body">{LL.BD_WALLET_REMOVAL()}</BaseText>
      {children}
      <SheetButtons
        testID={buttonsTestID}
        confirmTitle={toUpper(LL.BTN_REMOVE_WALLET())}
        onConfirm={confirm}
        onCancel={onClose}
      />
    </BaseBottomSheet>
  )
}
