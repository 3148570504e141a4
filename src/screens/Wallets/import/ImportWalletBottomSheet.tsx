/*
 * Offers the two ways to import a wallet, from local text or from a hardware device. The parent
 * opens the sheet through ref, and both rows get its onClose, which they call before they
 * navigate.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { HardwareImportRow } from './HardwareImportRow'
import { LocalImportRow } from './LocalImportRow'

type Props = { onClose: () => void; ref?: Ref<BottomSheetModal> }

export function ImportWalletBottomSheet({ onClose, ref }: Props) {
  const { LL } = useI18nContext()
  return (
    <BaseBottomSheet ref={ref} dynamicHeight title={LL.TITLE_IMPORT_WALLET_TYPE()} contentStyle={{ gap: 16 }}>
      <BaseText typographyFont="body">{LL.SB_IMPORT_WALLET_TYPE()}</BaseText>
      <LocalImportRow onClose={onClose} />
      <HardwareImportRow onClose={onClose} />
    </BaseBottomSheet>
  )
}
