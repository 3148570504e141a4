/*
 * Lays out both ways to back up a phrase on one page: the cloud card on top, a divider, then the
 * manual card with the words. Both get the same phrase, and the wallet they belong to comes from
 * the device.
 */
import { StyleSheet, View } from 'react-native'
import { CardWithHeader } from '@/components/Cards/CardWithHeader'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { Device } from '@/types'
import { CloudBackupCard } from './CloudBackupCard'
import { ManualBackupContent, useRecoveryNote } from './ManualBackup'

/**
 * Takes words and not a bare string, so a private key can't be passed here; the caller has to
 * narrow the details with isPhrase first.
 */
type Props = { backupDetails: readonly string[]; deviceToBackup: Device }

export function CloudAndManualBackup({ backupDetails, deviceToBackup }: Props) {
  const { LL, toUpper } = useI18nContext()
  const { colors } = useTheme()
  const note = useRecoveryNote(backupDetails)
  // One element drawn on both sides of the word between. React elements are plain descriptions, so
  // using one twice is fine.
  const line = <View style={[styles.line, { backgroundColor: colors.cardBorder }]} />
  return (
    <BaseView gap={16}>
      <BaseText typographyFont="subTitleBold" role="heading">
        {deviceToBackup.alias}
      </BaseText>
      <CloudBackupCard rootAddress={deviceToBackup.rootAddress} phrase={backupDetails} />
      <BaseView flexDirection="row" gap={16}>
        {line}
        <BaseText typographyFont="captionMedium">{toUpper(LL.COMMON_OR())}</BaseText>
        {line}
      </BaseView>
      <CardWithHeader iconName="icon-pencil" title={LL.TITLE_BACKUP_MANUALLY()}>
        <BaseView gap={12}>
          <BaseText typographyFont="body">{note}</BaseText>
          <ManualBackupContent backupDetails={backupDetails} deviceToBackup={deviceToBackup} />
        </BaseView>
      </CardWithHeader>
    </BaseView>
  )
}

const styles = StyleSheet.create({ line: { flex: 1, height: 1 } })
