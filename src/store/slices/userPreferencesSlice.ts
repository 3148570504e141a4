/*
 * Holds the user's preferences and their defaults. Most actions come from one helper that binds a
 * field name and stores the payload as it is. The backup request times and the removed
 * notification tags have reducers of their own, because their containers may be missing and are
 * created at the first write.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { CURRENCY, CURRENCY_FORMATS, SYMBOL_POSITIONS, ThemeEnum, type UserPreferences } from '@/types'
import { isDevelopment } from '../isDevelopment'

const DAY = 24 * 60 * 60 * 1000
/**
 * Read once when the module loads, so the timestamps below share one instant, and a later reset
 * uses that instant again. If it is 22 January, the last review is put 18 days back on 4 January,
 * and three weeks from there end on 25 January.
 */
const startTime = Date.now()

export const initialUserPreferencesState: UserPreferences = {
  theme: ThemeEnum.SYSTEM,
  hideTokensWithNoBalance: false,
  isPinCodeRequired: true,
  balanceVisible: true,
  currency: CURRENCY.USD,
  currencyFormat: CURRENCY_FORMATS.SYSTEM,
  symbolPosition: SYMBOL_POSITIONS.BEFORE,
  language: 'en',
  isAnalyticsTrackingEnabled: true,
  isSentryTrackingEnabled: true,
  devFeaturesEnabled: isDevelopment,
  // A review is asked for every three weeks: the first one is due three days from now.
  lastReviewTimestamp: new Date(startTime - 21 * DAY + 3 * DAY).toISOString(),
  lastVersionCheck: new Date(startTime).toISOString(),
  appResetTimestamp: undefined,
  lastNotificationReminder: null,
  removedNotificationTags: undefined,
  showJailbrokeWarning: true,
  hideIronwellBannerHomeScreen: false,
  hideIronwellBannerQSKScreen: false,
}

/** A reducer that sets one preference to the payload. */
const set =
  <K extends keyof UserPreferences>(field: K) =>
  (state: UserPreferences, { payload }: PayloadAction<UserPreferences[K]>) => {
    // The type parameter ties the payload to the field, so setCurrency accepts nothing but a
    // currency. Storing the primitive value already held leaves the state object unchanged.
    state[field] = payload
  }

export const UserPreferencesSlice = createSlice({
  name: 'userPreferences',
  initialState: initialUserPreferencesState,
  reducers: {
    setTheme: set('theme'),
    setHideTokensWithNoBalance: set('hideTokensWithNoBalance'),
    setIsPinCodeRequired: set('isPinCodeRequired'),
    setBalanceVisible: set('balanceVisible'),
    setCurrency: set('currency'),
    setCurrencyFormat: set('currencyFormat'),
    setSymbolPosition: set('symbolPosition'),
    setLanguage: set('language'),
    setAnalyticsTrackingEnabled: set('isAnalyticsTrackingEnabled'),
    setSentryTrackingEnabled: set('isSentryTrackingEnabled'),
    setLastReviewTimestamp: set('lastReviewTimestamp'),
    setLastVersionCheck: set('lastVersionCheck'),
    setAppResetTimestamp: set('appResetTimestamp'),
    updateLastNotificationReminder: set('lastNotificationReminder'),
    setShowJailbrokeDeviceWarning: set('showJailbrokeWarning'),
    setHideIronwellBannerHomeScreen: set('hideIronwellBannerHomeScreen'),
    setHideIronwellBannerQSKScreen: set('hideIronwellBannerQSKScreen'),
    setLastBackupRequestTimestamp: (
      state,
      { payload }: PayloadAction<{ address: string; timestamp?: number }>,
    ) => {
      state.lastBackupRequestTimestamp ??= {}
      // Without a timestamp the address stays as a key with the value undefined, which reads the
      // same as no request.
      state.lastBackupRequestTimestamp[payload.address] = payload.timestamp
    },
    addRemovedNotificationTag: (state, { payload }: PayloadAction<string>) => {
      state.removedNotificationTags ??= []
      // The list works as a set, so removing a tag once is enough to be rid of it.
      if (!state.removedNotificationTags.includes(payload)) state.removedNotificationTags.push(payload)
    },
    removeRemovedNotificationTag: (state, { payload }: PayloadAction<string>) => {
      // A missing list gives -1, just like a tag that is not in it. The check that follows
      // matters, since splice(-1, 1) would remove the last tag.
      const index = state.removedNotificationTags?.indexOf(payload) ?? -1
      if (index >= 0) state.removedNotificationTags?.splice(index, 1)
    },
    // The chosen language outlives the reset; the other preferences return to their defaults.
    resetUserPreferencesState: ({ language }) => ({ ...initialUserPreferencesState, language }),
  },
})

export const {
  setTheme,
  setHideTokensWithNoBalance,
  setIsPinCodeRequired,
  setBalanceVisible,
  setCurrency,
  setCurrencyFormat,
  setSymbolPosition,
  setLanguage,
  setAnalyticsTrackingEnabled,
  setSentryTrackingEnabled,
  setLastReviewTimestamp,
  setLastVersionCheck,
  setAppResetTimestamp,
  updateLastNotificationReminder,
  setShowJailbrokeDeviceWarning,
  setHideIronwellBannerHomeScreen,
  setHideIronwellBannerQSKScreen,
  setLastBackupRequestTimestamp,
  addRemovedNotificationTag,
  removeRemovedNotificationTag,
  resetUserPreferencesState,
} = UserPreferencesSlice.actions
