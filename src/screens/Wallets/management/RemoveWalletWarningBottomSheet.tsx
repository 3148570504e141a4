import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { DeviceBox } from '@/components/Pickers/DeviceBox'
import type { WalletEntry } from '@/components/Pickers/WalletEntry'
import { SheetButtons } from '@/components/Sheets/SheetButtons'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'

type Props = {
  selectedDevice?: WalletEntry
  onConfirm: () => void
  onClose: () => void
  ref?: Ref<BottomSheetModal>
}

export function RemoveWalletWarningBottomSheet({ selectedDevice, onConfirm, onClose, ref }: Props) {
  const { LL, toUpper } = useI18nContext()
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
      <DeviceBox device={selectedDevice} isIconVisible={false} />
      <SheetButtons confirmTitle={toUpper(LL.BTN_REMOVE_WALLET())} onConfirm={confirm} onCancel={onClose} />
    </BaseBottomSheet>
  )
}
