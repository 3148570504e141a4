/*
 * A button that copies the secret to the clipboard and tells the parent once that has succeeded.
 * It is disabled for empty details, a test that works on a list of words and on a key alike.
 */
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { useCopyClipboard } from '@/design/hooks/useCopyClipboard'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { type BackupDetails, isPhrase } from './BackupDetails'

type Props = { backupDetails: BackupDetails; onCopied: () => void }

export function CopyDetailsButton({ backupDetails, onCopied }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { onCopyToClipboard } = useCopyClipboard()
  const copy = async () => {
    // Words are joined by single spaces into one line, so ['a', 'b'] is copied as 'a b'; a private
    // key goes as it is. The second argument is a text that differs between the two.
    const isCopied = isPhrase(backupDetails)
      ? await onCopyToClipboard(backupDetails.join(' '), LL.BTN_BACKUP_MENMONIC())
      : await onCopyToClipboard(backupDetails, LL.BTN_BACKUP_PK())
    // Runs after the copy has been awaited, so a copy reported as failed doesn't count as a
    // backup.
    if (isCopied) onCopied()
  }
  return (
    <BaseButton
      testID="Copy_To_Clipboard_Btn"
      variant="ghost"
      size="sm"
      selfAlign="center"
      title={LL.BTN_MNEMONIC_CLIPBOARD()}
      rightIcon={<BaseIcon name="icon-copy" size={12} color={colors.text} style={{ marginLeft: 8 }} />}
      disabled={backupDetails.length === 0}
      action={copy}
    />
  )
}
