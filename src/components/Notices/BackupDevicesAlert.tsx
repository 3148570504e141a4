/*
 * Reminds the user to back up the selected account's wallet, and renders nothing when
 * `useCheckWalletBackup` sees no need. The selected account comes from the store, so choosing
 * another one runs the check anew. The button leads to the privacy settings in their own stack;
 * the reminder has no way to dismiss it and goes only when the check changes its answer.
 */
import { Routes } from '@/constants/routes'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { useCheckWalletBackup } from '../hooks/useCheckWalletBackup'
import { useOpenInTab } from '../hooks/useOpenInTab'

// The reminder keeps its light red in both themes.
const notice = {
  borderWidth: 1,
  borderColor: COLORS.RED_200,
  backgroundColor: COLORS.RED_50,
}

/**
 * The outer card follows the theme, while the notice inside it uses fixed palette colours for its
 * fill, border, icon and text, so that they still suit each other in the dark.
 */
export function BackupDevicesAlert() {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const openInTab = useOpenInTab()
  const needsBackup = useCheckWalletBackup(useAppSelector(selectSelectedAccount))
  // This has to stay below the hooks: React needs the same hooks in the same order on every
  // render, whether or not the reminder shows.
  if (!needsBackup) return null

  return (
    <BaseView bg={colors.card} borderRadius={16} p={16} mb={24} testID="BackupDevicesAlert">
      <BaseView flexDirection="row" borderRadius={8} px={16} py={12} style={notice}>
        <BaseIcon name="icon-alert-triangle" color={COLORS.RED_500} />
        <BaseView pl={8} flexShrink={1}>
          <BaseText typographyFont="bodyMedium" color={COLORS.RED_700}>
            {LL.BACKUP_YOUR_DEVICES_TITLE()}
          </BaseText>
          <BaseText typographyFont="captionRegular" color={COLORS.BACKUP_NOTICE_TEXT}>
            {LL.BACKUP_YOUR_DEVICES_DESCRIPTION()}
          </BaseText>
        </BaseView>
      </BaseView>
      <BaseButton
        testID="BackupDevicesAlert-backup"
        variant="outline"
        size="lg"
        haptics="Medium"
        activeOpacity={0.94}
        w={100}
        title={LL.BACKUP_YOUR_DEVICES_CTA()}
        action={() => openInTab('SettingsStack', Routes.SETTINGS_PRIVACY)}
        style={{ marginTop: 12 }}
      />
    </BaseView>
  )
}
