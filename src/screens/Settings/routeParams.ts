/*
 * Types the parameters of the settings screens for navigation: each route listed maps to
 * undefined, so it is opened without any, and a screen that comes to need some must declare their
 * shape here.
 */
import type { Routes } from '@/constants/routes'

export type SettingsRouteParams = {
  [Routes.SETTINGS]: undefined
  [Routes.SETTINGS_GENERAL]: undefined
  [Routes.SETTINGS_NETWORK]: undefined
  [Routes.SETTINGS_ADD_CUSTOM_NODE]: undefined
  [Routes.SETTINGS_MANAGE_CUSTOM_NODES]: undefined
  [Routes.SETTINGS_TRANSACTIONS]: undefined
  [Routes.MANAGE_DELEGATION_URLS]: undefined
  [Routes.SETTINGS_NOTIFICATIONS]: undefined
  [Routes.SETTINGS_CONTACTS]: undefined
  [Routes.SETTINGS_ADD_CONTACT]: undefined
  [Routes.SETTINGS_ABOUT]: undefined
}
