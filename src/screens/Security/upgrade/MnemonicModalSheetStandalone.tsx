/*
 * Shows the phrase of the selected wallet in a bottom sheet, with a warning and a button that
 * copies it. The parent opens the sheet through the ref and passes the wallet; with none selected
 * the sheet has no card and the button is disabled.
 */
import type { BottomSheetModal } from '@gorhom/bottom-sheet'
import type { Ref } from 'react'
import { AlertInline } from '@/components/Notices/AlertInline'
import { BaseBottomSheet } from '@/design/components/BaseBottomSheet'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { OldLocalWallet } from '@/security/upgrade/MigrationToSecurity_v2'
import { MnemonicCard } from './MnemonicCard'

type Props = { selectedWallet?: OldLocalWallet; ref?: Ref<BottomSheetModal> }

export function MnemonicModalSheetStandalone({ selectedWallet, ref }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { onCopyToClipboard } = useCopyClipboard()
  // A missing wallet or phrase becomes an empty list, which the checks below rely on.
  const words = selectedWallet?.mnemonic ?? []
  // The card is keyed by address: another wallet gets a new card, covered again, rather than one
  // left open by the wallet before. Words are copied with single spaces between them, as one line.
  return (
    <BaseBottomSheet ref={ref} dynamicHeight title={LL.BTN_BACKUP_MENMONIC()} contentStyle={{ gap: 16 }}>
      <BaseText typographyFont="body">{LL.BD_MNEMONIC_WARMNING()}</BaseText>
      <BaseText typographyFont="bodyBold">{LL.SB_RECOVERY_PHRASE()}</BaseText>
      {words.length > 0 ? <MnemonicCard key={selectedWallet?.rootAddress} mnemonicArray={words} /> : null}
      <BaseButton
        testID="Copy_To_Clipboard_Btn"
        variant="ghost"
        size="sm"
        selfAlign="center"
        title={LL.BTN_MNEMONIC_CLIPBOARD()}
        rightIcon={<BaseIcon name="icon-copy" size={12} color={colors.text} style={{ marginLeft: 8 }} />}
        disabled={words.length === 0}
        action={() => void onCopyToClipboard(words.join(' '), LL.BD_BACKUP_MNEMONIC())}
      />
      <AlertInline status="info" message={LL.ALERT_DONT_SCREENSHOT_MNEMONIC()} />
    </BaseBottomSheet>
  )
}
