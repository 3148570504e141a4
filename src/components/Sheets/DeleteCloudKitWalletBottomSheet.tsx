/*
 * Asks for confirmation before a cloud wallet is removed, showing its card between the warning and
 * the buttons. The removal itself is up to the host.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import type { CloudWalletEntry } from '@/types'
import { CloudKitWalletCard } from '../Cloud/CloudKitWalletCard'
import { SheetButtons } from './SheetButtons'

type Props = {
  /**
   * While it is undefined the card is left out, yet the buttons remain. onConfirm gets no
   * argument, so the host has to know which wallet is meant.
   */
  selectedWallet?: CloudWalletEntry
  onClose: () => void
  onConfirm: () => void
  ref?: Ref<BottomSheetModal>
}

export function DeleteCloudKitWalletBottomSheet({ selectedWallet, onClose, onConfirm, ref }: Props) {
  const { LL, toUpper } = useI18nContext()
  // Closes as soon as onConfirm returns, without waiting for asynchronous work; if it throws, the
  // sheet stays open.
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
      {selectedWallet ? <CloudKitWalletCard wallet={selectedWallet} /> : null}
      <SheetButtons
        testID="remove-cloud-wallet"
        confirmTitle={toUpper(LL.BTN_REMOVE_WALLET())}
        onConfirm={confirm}
        onCancel={onClose}
      />
    </BaseBottomSheet>
  )
}
