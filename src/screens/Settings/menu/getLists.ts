/*
 * Builds the entries of the settings menu as plain data, in the order in which they are shown.
 * Each entry has an `element` tag that tells a renderer what to draw, and a row also holds where
 * it leads. The caller decides with `hasNotifications` whether the notifications row is there;
 * everything else is fixed.
 */
import { type RouteName, Routes } from '@/constants/routes'
import { FEEDBACK_URL, SUPPORT_URL } from '@/constants/settings'
import type { IconName } from '@/design/components/Icon'
import type { TranslationFunctions } from '@/i18n'

/**
 * A row leads either to a route of the app or to a URL. The two share no field, so `'url' in item`
 * is enough to tell them apart.
 */
type Target = { screenName: RouteName } | { url: string }

export type SettingsListItem =
  | ({ element: 'settingsRow'; title: string; icon: IconName } & Target)
  | { element: 'divider'; title: string; height: number }
  /** The place of the warning that the selected wallet isn't backed up. */
  | { element: 'backupBanner'; title: string }

/** The menu, top to bottom. */
export function getLists(
  LL: TranslationFunctions,
  hasNotifications: boolean,
): { settingsList: SettingsListItem[] } {
  // Spreads the target into the row, so `screenName` or `url` lies beside `title` and not in an
  // object of its own.
  const row = (title: string, icon: IconName, target: Target): SettingsListItem => ({
    element: 'settingsRow',
    title,
    icon,
    ...target,
  })
  // The conditional spread adds one row or nothing, so the list never holds a gap: 13 entries with
  // notifications, 12 without.
  return {
    settingsList: [
      row(LL.TITLE_GENERAL_SETTINGS(), 'icon-settings', { screenName: Routes.SETTINGS_GENERAL }),
      row(LL.TITLE_MANAGE_WALLET(), 'icon-wallet', { screenName: Routes.WALLET_MANAGEMENT }),
      row(LL.TITLE_TRANSACTIONS(), 'icon-transaction', { screenName: Routes.SETTINGS_TRANSACTIONS }),
      row(LL.TITLE_NETWORKS(), 'icon-globe', { screenName: Routes.SETTINGS_NETWORK }),
      ...(hasNotifications
        ? [row(LL.TITLE_NOTIFICATIONS(), 'icon-bell-ring', { screenName: Routes.SETTINGS_NOTIFICATIONS })]
        : []),
      row(LL.TITLE_CONNECTED_APPS(), 'icon-apps', { screenName: Routes.SETTINGS_CONNECTED_APPS }),
      row(LL.TITLE_CONTACTS(), 'icon-users', { screenName: Routes.SETTINGS_CONTACTS }),
      row(LL.TITLE_PRIVACY(), 'icon-shield-check', { screenName: Routes.SETTINGS_PRIVACY }),
      { element: 'backupBanner', title: 'Backup_Warning' },
      { element: 'divider', title: 'Support_divider', height: 1 },
      row(LL.TITLE_GET_SUPPORT(), 'icon-help-circle', { url: SUPPORT_URL }),
      row(LL.TITLE_GIVE_FEEDBACK(), 'icon-message-square', { url: FEEDBACK_URL }),
      row(LL.TITLE_ABOUT(), 'icon-info', { screenName: Routes.SETTINGS_ABOUT }),
    ],
  }
}
