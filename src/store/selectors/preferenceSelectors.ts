/*
 * Reads notification settings, update state, analytics state and user preferences from their
 * slices. A few selectors add a fallback for a value that is absent or unknown; the others pass on
 * what is stored. None is memoized, which works because each returns a stored value, a primitive
 * or a shared constant, never an object built on the spot. Keep to that when adding one, or use a
 * memoized selector.
 */
import { CURRENCY_SYMBOLS } from '@/constants/currencies'
import { CURRENCY, SYMBOL_POSITIONS } from '@/types'
import { isDevelopment } from '../isDevelopment'
import type { RootState } from '../types'
import { NO_ITEMS } from './createListSelector'

export const selectNotificationPermissionEnabled = (state: RootState) => state.notification.permissionEnabled
export const selectNotificationOptedIn = (state: RootState) => state.notification.optedIn
export const selectDappVisitCounter = (state: RootState) => state.notification.dappVisitCounter
export const selectNotificationFeautureEnabled = (state: RootState) => state.notification.feautureEnabled
export const selectDappNotifications = (state: RootState) => state.notification.dappNotifications

export const selectUpdateDismissCount = (state: RootState) => state.versionUpdate.updateRequest.dismissCount
export const selectLastUpdateDismissTime = (state: RootState) =>
  state.versionUpdate.updateRequest.lastDismissedDate
/**
 * Comes from `majorVersion`, a field of its own beside `latestVersion`; comparing it with the
 * installed version is left to the caller.
 */
export const selectBreakingAppVersion = (state: RootState) => state.versionUpdate.majorVersion
export const selectLatestAppVersion = (state: RootState) => state.versionUpdate.latestVersion
export const selectInstalledAppVersion = (state: RootState) => state.versionUpdate.installedVersion
/**
 * Returns the whole slice, so its readers are drawn again at any change in it, a new dismissal
 * included. The selectors above each follow a single field.
 */
export const selectUpdatePromptStatus = (state: RootState) => state.versionUpdate

/**
 * The slice changes with the current screen; a reader that needs only the screen does better with
 * `selectCurrentScreen`.
 */
export const selectAnalyticsState = (state: RootState) => state.analytics
export const selectCurrentScreen = (state: RootState) => state.analytics.currentScreen

export const selectTheme = (state: RootState) => state.userPreferences.theme
export const selectCurrency = (state: RootState) => state.userPreferences.currency
export const selectCurrencyFormat = (state: RootState) => state.userPreferences.currencyFormat
/**
 * `||` rather than `??`, so an empty stored value gives BEFORE as well.
 */
export const selectSymbolPosition = (state: RootState): SYMBOL_POSITIONS =>
  state.userPreferences.symbolPosition || SYMBOL_POSITIONS.BEFORE
/**
 * A currency without an entry in `CURRENCY_SYMBOLS` gets the USD symbol. Only the symbol falls
 * back: `selectCurrency` still returns the stored currency.
 */
export const selectCurrencySymbol = (state: RootState): string =>
  CURRENCY_SYMBOLS[selectCurrency(state)] ?? CURRENCY_SYMBOLS[CURRENCY.USD]
export const selectLanguage = (state: RootState) => state.userPreferences.language
export const selectBalanceVisible = (state: RootState) => state.userPreferences.balanceVisible
export const selectHideTokensWithNoBalance = (state: RootState) =>
  state.userPreferences.hideTokensWithNoBalance
export const selectIsPinCodeRequired = (state: RootState) => state.userPreferences.isPinCodeRequired
export const selectAnalyticsTrackingEnabled = (state: RootState) =>
  state.userPreferences.isAnalyticsTrackingEnabled
/** Development builds never report. */
export const selectSentryTrackingEnabled = (state: RootState): boolean =>
  !isDevelopment && state.userPreferences.isSentryTrackingEnabled
export const selectAreDevFeaturesEnabled = (state: RootState) => state.userPreferences.devFeaturesEnabled
export const selectLastReviewTimestamp = (state: RootState) => state.userPreferences.lastReviewTimestamp
export const selectLastVersionCheck = (state: RootState) => state.userPreferences.lastVersionCheck
export const selectAppResetTimestamp = (state: RootState) => state.userPreferences.appResetTimestamp
export const selectLastBackupRequestTimestamp = (state: RootState) =>
  state.userPreferences.lastBackupRequestTimestamp
export const selectLastNotificationReminder = (state: RootState) =>
  state.userPreferences.lastNotificationReminder
/**
 * The shared empty list matters here: a new `[]` at each call would look like a change to readers
 * that compare by reference.
 */
export const selectRemovedNotificationTags = (state: RootState): string[] =>
  state.userPreferences.removedNotificationTags ?? NO_ITEMS
export const selectShowJailbrokeDeviceWarning = (state: RootState) =>
  state.userPreferences.showJailbrokeWarning
/**
 * The banner has one flag for each of the two screens, so hiding it on one leaves the other as it
 * was.
 */
export const selectHideIronwellBannerHomeScreen = (state: RootState) =>
  state.userPreferences.hideIronwellBannerHomeScreen
export const selectHideIronwellBannerQSKScreen = (state: RootState) =>
  state.userPreferences.hideIronwellBannerQSKScreen
