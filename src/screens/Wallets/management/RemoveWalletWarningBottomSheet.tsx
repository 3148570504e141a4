/*
 * Fills the shared removal sheet with the wallet about to go, so that the user sees what is being
 * confirmed. The callbacks and the ref pass through unchanged, and `selectedDevice` stays
 * undefined until one is picked.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { DeviceBox } from '@/components/Pickers/DeviceBox'
import type { WalletEntry } from '@/components/Pickers/WalletEntry'
import { RemoveWalletBottomSheet } from '@/components/Sheets/RemoveWalletBottomSheet'

type Props = {
  selectedDevice?: WalletEntry
  onConfirm: () => void
  onClose: () => void
  ref?: Ref<BottomSheetModal>
}

export const RemoveWalletWarningBottomSheet = ({ selectedDevice, ...sheet }: Props) => (
  <RemoveWalletBottomSheet {...sheet}>
    <DeviceBox device={selectedDevice} isIconVisible={false} />
  </RemoveWalletBottomSheet>
)
