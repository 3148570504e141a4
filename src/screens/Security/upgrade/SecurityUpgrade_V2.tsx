/*
 * The first screen of the upgrade: it explains the change and leads either to the phrases or
 * straight to the upgrade. Both ways go through the controller's start, which sees to the
 * unlocking. The upgrade button normally opens a reminder sheet that offers the backup once more.
 * When the controller has found that there are no phrases to show, it sets a notice, and the
 * screen then drops the offer and the reminder.
 */
import { Layout } from '@/components/Layout/Layout'
import { DefaultBottomSheet } from '@/components/Sheets/DefaultBottomSheet'
import { NoticeButton } from '@/components/Sheets/NoticeButton'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useBackHandler } from '@/design/hooks/useBackHandler'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { BackHandlerEvent } from '@/types'
import { useUpgrade } from './useUpgrade'

/** Explains the upgrade, and offers to write the phrases down first. */
export function SecurityUpgrade_V2() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // The notice is a translation key, set by a backup attempt that found hardware wallets or
  // private keys alone. It is undefined until then.
  const { notice, isBusy, start } = useUpgrade()
  const reminder = useBottomSheetModal()
  // Goes with noBackButton below: this is the first screen of its stack, with none beneath it to
  // return to.
  useBackHandler(BackHandlerEvent.BLOCK)

  // Returns the handler rather than acting at once, as it is called while rendering. The sheet is
  // told to close before start, which may bring up the PIN window or the backup screen.
  const leaveSheet = (purpose: 'backup' | 'upgrade') => () => {
    reminder.onClose()
    start(purpose)
  }
  // With a notice, the backup button is disabled and "upgrade" starts directly, since a reminder
  // to write down phrases would be pointless. Without one, the same button just opens the
  // reminder. While isBusy is set the upgrade button shows that it is loading, and start itself
  // ignores further calls.
  return (
    <>
      <Layout
        safeAreaTestID="SecurityUpgrade_V2"
        noBackButton
        body={
          <BaseView alignItems="center" gap={16} pt={40}>
            <BaseIcon name="icon-shield-alert" size={64} color={colors.text} />
            <BaseText typographyFont="title" align="center" role="heading">
              {LL.SECURITY_ENHANCEMENT_TITLE()}
            </BaseText>
            <BaseText typographyFont="body" align="center">
              {LL.SECURITY_ENHANCEMENT_DESC()}
            </BaseText>
          </BaseView>
        }
        footer={
          <BaseView gap={16}>
            {notice ? <BaseText color={colors.danger}>{LL[notice]()}</BaseText> : null}
            <BaseCard style={{ flexDirection: 'column', padding: 16, gap: 8 }}>
              <BaseText typographyFont="subSubTitleSemiBold">{LL.SECURITY_BACKUP_TITLE()}</BaseText>
              <BaseText typographyFont="body">{LL.SECURITY_BACKUP_DESC()}</BaseText>
              <BaseButton
                testID="upgrade-backup"
                size="sm"
                variant="outline"
                selfAlign="flex-start"
                title={LL.SECURITY_BACKUP_BTN()}
                disabled={isBusy || notice !== undefined}
                action={() => start('backup')}
              />
            </BaseCard>
            <BaseButton
              testID="upgrade-now"
              w={100}
              title={LL.SECURITY_UPGRADE_BTN()}
              isLoading={isBusy}
              action={notice ? () => start('upgrade') : reminder.onOpen}
            />
          </BaseView>
        }
      />
      <DefaultBottomSheet
        ref={reminder.ref}
        icon="icon-alert-triangle"
        title={LL.SECURITY_UPGRADE_REMINDER()}
        description={LL.SECURITY_UPGRADE_REMINDER_DESC()}
        mainButton={
          <NoticeButton
            testID="reminder-backup"
            variant="outline"
            title={LL.SECURITY_BACKUP_BTN()}
            action={leaveSheet('backup')}
          />
        }
        secondaryButton={
          <NoticeButton testID="reminder-upgrade" title="Upgrade" action={leaveSheet('upgrade')} />
        }
      />
    </>
  )
}
