/*
 * Warns about the secret, shows it under its cover and offers to copy it, marking the wallet as
 * backed up by hand when the user does either. ManualBackupContent holds this common part, and
 * ManualBackup puts the wallet's name and a note around it for the page without a cloud card. The
 * wording follows isPhrase throughout.
 */
import { useState } from 'react'
import { AlertCard } from '@/components/Notices/AlertCard'
import { AlertInline } from '@/components/Notices/AlertInline'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import type { Device } from '@/types'
import { type BackupDetails, isPhrase } from './BackupDetails'
import { BackupDetailsCard } from './BackupDetailsCard'
import { CopyDetailsButton } from './CopyDetailsButton'
import { useMarkBackup } from './useMarkBackup'

type Props = { backupDetails: BackupDetails; deviceToBackup: Device }

/**
 * Empty details leave out the secret card, and the copy button disables itself, so neither can
 * mark a backup then.
 */
export function ManualBackupContent({ backupDetails, deviceToBackup }: Props) {
  const { LL } = useI18nContext()
  const markBackup = useMarkBackup(deviceToBackup.rootAddress)
  // Runs on every tap that covers or uncovers the secret and after each successful copy, so one
  // visit may make the same call several times.
  const mark = () => markBackup({ isBackupManual: true })
  // Tells of an earlier backup: looking at the secret alone doesn't write it down.
  const [wasBackedUp] = useState(deviceToBackup.isBackedUpManual)
  const isWords = isPhrase(backupDetails)
  return (
    <BaseView gap={12}>
      <AlertCard
        status="error"
        title={LL.ALERT_TITLE_IMPORTANT()}
        message={isWords ? LL.BD_MNEMONIC_WARMNING() : LL.BD_PRIVATE_KEY_WARMNING()}
      />
      {backupDetails.length > 0 ? (
        <BackupDetailsCard
          backupDetails={backupDetails}
          souceScreen="BackupMnemonicBottomSheet"
          onToggle={mark}
        />
      ) : null}
      <CopyDetailsButton backupDetails={backupDetails} onCopied={mark} />
      <AlertInline
        status="info"
        message={isWords ? LL.ALERT_DONT_SCREENSHOT_MNEMONIC() : LL.ALERT_DONT_SCREENSHOT_PRIVATE_KEY()}
      />
      {wasBackedUp ? (
        <AlertInline status="success" variant="banner" message={LL.ALERT_MSG_MANUAL_BACKUP_DONE()} />
      ) : null}
    </BaseView>
  )
}

/** What the secret is good for. */
export function useRecoveryNote(backupDetails: BackupDetails): string {
  // For 24 words the '12' in the text becomes '24'. A string pattern replaces the first match and
  // no other, so the number of words must be the first '12' in a translation.
  const { LL } = useI18nContext()
  return isPhrase(backupDetails)
    ? // Every language writes the usual length in digits; fewer words than there are would restore nothing.
      LL.BD_MNEMONIC_PASSWORD_WARNING().replace('12', String(backupDetails.length))
    : LL.BD_PRIVATE_KEY_PASSWORD_WARNING()
}

/**
 * Takes a private key as well as a phrase, the latter when no cloud is offered.
 */
export function ManualBackup({ backupDetails, deviceToBackup }: Props) {
  const note = useRecoveryNote(backupDetails)
  return (
    <BaseView gap={16}>
      <BaseText typographyFont="subTitleBold" role="heading">
        {deviceToBackup.alias}
      </BaseText>
      <BaseText typographyFont="body">{note}</BaseText>
      <BaseCard style={{ flexDirection: 'column', padding: 16 }}>
        <ManualBackupContent backupDetails={backupDetails} deviceToBackup={deviceToBackup} />
      </BaseCard>
    </BaseView>
  )
}
