/*
 * Gathers the user's settings in one flat record, together with the times of earlier prompts and
 * checks. Theme and currency choices are limited to the enums of preferences.ts.
 */
import type { CURRENCY, CURRENCY_FORMATS, SYMBOL_POSITIONS, ThemeEnum } from './preferences'

export interface UserPreferences {
  theme: ThemeEnum
  hideTokensWithNoBalance: boolean
  isPinCodeRequired: boolean
  balanceVisible: boolean
  currency: CURRENCY
  currencyFormat: CURRENCY_FORMATS
  symbolPosition: SYMBOL_POSITIONS
  /**
   * Any text fits this type, so the compiler does not check it against LanguageCode.
   */
  language: string
  isAnalyticsTrackingEnabled: boolean
  isSentryTrackingEnabled: boolean
  devFeaturesEnabled: boolean
  lastReviewTimestamp: string
  lastVersionCheck: string
  appResetTimestamp?: string
  /** Seconds since the epoch. */
  lastNotificationReminder: number | null
  removedNotificationTags?: string[]
  showJailbrokeWarning: boolean
  hideIronwellBannerHomeScreen: boolean
  hideIronwellBannerQSKScreen: boolean
  /** Wallet root address to seconds since the epoch. */
  lastBackupRequestTimestamp?: Record<string, number | undefined>
}
