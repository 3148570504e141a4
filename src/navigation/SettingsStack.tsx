/*
 * Gathers the pages that open inside the settings tab: preferences, contacts, backup, privacy and
 * connected apps, with the shared browser, network and wallet rows at the end. The table is made
 * once at module load and passed unchanged to FeatureStack on every render.
 */
import { Routes } from '@/constants/routes'
import { ChooseBackupDetailsPassword } from '@/screens/Backup/ChooseBackupDetailsPassword'
import { DetailsBackupScreen } from '@/screens/Backup/DetailsBackupScreen'
import { ConnectedAppsScreen } from '@/screens/ConnectedApps/ConnectedAppsScreen'
import { PrivacyScreen } from '@/screens/Security/PrivacyScreen'
import { ResetAppScreen } from '@/screens/Security/ResetAppScreen'
import { AboutScreen } from '@/screens/Settings/about/AboutScreen'
import { AddContactScreen } from '@/screens/Settings/contacts/AddContactScreen'
import { ContactsScreen } from '@/screens/Settings/contacts/ContactsScreen'
import { GeneralScreen } from '@/screens/Settings/general/GeneralScreen'
import { SettingsScreen } from '@/screens/Settings/menu/SettingsScreen'
import { NotificationScreen } from '@/screens/Settings/notifications/NotificationScreen'
import { ManageUrlsScreen } from '@/screens/Settings/transactions/ManageUrlsScreen'
import { SettingsTransactionsScreen } from '@/screens/Settings/transactions/SettingsTransactionsScreen'
import { FeatureStack, type Screens } from './FeatureStack'
import { browserScreens, networkScreens, walletScreens } from './sharedScreens'

/**
 * A route repeated by a later spread takes the later screen but keeps its first position. The
 * spreads therefore can't displace the entry page, yet they can replace a screen listed above
 * them.
 */
const screens: Screens = {
  [Routes.SETTINGS]: () => SettingsScreen,
  [Routes.SETTINGS_GENERAL]: () => GeneralScreen,
  [Routes.SETTINGS_TRANSACTIONS]: () => SettingsTransactionsScreen,
  [Routes.MANAGE_DELEGATION_URLS]: () => ManageUrlsScreen,
  [Routes.SETTINGS_NOTIFICATIONS]: () => NotificationScreen,
  [Routes.SETTINGS_CONTACTS]: () => ContactsScreen,
  [Routes.SETTINGS_ADD_CONTACT]: () => AddContactScreen,
  [Routes.SETTINGS_ABOUT]: () => AboutScreen,
  [Routes.ICLOUD_DETAILS_BACKUP]: () => DetailsBackupScreen,
  [Routes.CHOOSE_DETAILS_BACKUP_PASSWORD]: () => ChooseBackupDetailsPassword,
  [Routes.SETTINGS_PRIVACY]: () => PrivacyScreen,
  [Routes.RESET_APP]: () => ResetAppScreen,
  // HomeStack has this route too, so the page opens in whichever of the two tabs the user is in,
  // with its own way back.
  [Routes.SETTINGS_CONNECTED_APPS]: () => ConnectedAppsScreen,
  ...browserScreens,
  ...networkScreens,
  ...walletScreens,
}

export const SettingsStack = () => <FeatureStack screens={screens} />
