/*
 * Fills the general sheet for removing a wallet with the card of the chosen cloud backup, and
 * passes the handlers and the ref on to it.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import type { CloudWalletEntry } from '@/types'
import { RemoveWalletBottomSheet } from '../Sheets/RemoveWalletBottomSheet'
import { CloudKitWalletCard } from './CloudKitWalletCard'

type Props = {
  /**
   * Without a wallet the sheet is drawn with no card, so it can be mounted before one is chosen.
   */
  selectedWallet?: CloudWalletEntry
  onClose: () => void
  onConfirm: () => void
  ref?: Ref<BottomSheetModal>
}

export const DeleteCloudKitWalletBottomSheet = ({ selectedWallet, ...sheet }: Props) => (
  <RemoveWalletBottomSheet {...sheet} buttonsTestID="remove-cloud-wallet">
    {selectedWallet ? <CloudKitWalletCard wallet={selectedWallet} /> : null}
  </RemoveWalletBottomSheet>
)
