/*
 * Joins the reducers of the slices into the one reducer of the store and derives the type of the
 * whole state from it. Every action reaches each slice's reducer, which sees only its own part of
 * the state.
 */
import { combineReducers } from '@reduxjs/toolkit'
import { AccountSlice } from './slices/accountSlice'
import { ActivitiesSlice } from './slices/activitiesSlice'
import { AnalyticsSlice } from './slices/analyticsSlice'
import { BalanceSlice } from './slices/balanceSlice'
import { BeatSlice } from './slices/beatSlice'
import { BrowserSlice } from './slices/browserSlice'
import { CacheSlice } from './slices/cacheSlice'
import { ContactsSlice } from './slices/contactsSlice'
import { CurrencySlice } from './slices/currencySlice'
import { DelegationSlice } from './slices/delegationSlice'
import { DeviceSlice } from './slices/deviceSlice'
import { DiscoverySlice } from './slices/discoverySlice'
import { NetworkSlice } from './slices/networkSlice'
import { NftSlice } from './slices/nftSlice'
import { Notification } from './slices/notificationSlice'
import { PendingSlice } from './slices/pendingSlice'
import { TokenSlice } from './slices/tokenSlice'
import { UserPreferencesSlice } from './slices/userPreferencesSlice'
import { VersionUpdateSlice } from './slices/versionUpdateSlice'
import { WalletConnectSessionsSlice } from './slices/walletConnectSessionsSlice'

/**
 * The keys come from the slices' own names, so renaming a slice moves its state to another key.
 * Selectors and PERSISTED_SLICES refer to these keys, and stored data is found under them. Two
 * slices of the same name would leave only the later one. Being here doesn't make a slice part of
 * the root entry: PERSISTED_SLICES decides that.
 */
export const reducer = combineReducers({
  [CurrencySlice.name]: CurrencySlice.reducer,
  [TokenSlice.name]: TokenSlice.reducer,
  [UserPreferencesSlice.name]: UserPreferencesSlice.reducer,
  [DeviceSlice.name]: DeviceSlice.reducer,
  [AccountSlice.name]: AccountSlice.reducer,
  [NetworkSlice.name]: NetworkSlice.reducer,
  [BalanceSlice.name]: BalanceSlice.reducer,
  [CacheSlice.name]: CacheSlice.reducer,
  [ContactsSlice.name]: ContactsSlice.reducer,
  [ActivitiesSlice.name]: ActivitiesSlice.reducer,
  [DelegationSlice.name]: DelegationSlice.reducer,
  [NftSlice.name]: NftSlice.reducer,
  [WalletConnectSessionsSlice.name]: WalletConnectSessionsSlice.reducer,
  [PendingSlice.name]: PendingSlice.reducer,
  [BeatSlice.name]: BeatSlice.reducer,
  [DiscoverySlice.name]: DiscoverySlice.reducer,
  [AnalyticsSlice.name]: AnalyticsSlice.reducer,
  [BrowserSlice.name]: BrowserSlice.reducer,
  [Notification.name]: Notification.reducer,
  [VersionUpdateSlice.name]: VersionUpdateSlice.reducer,
})

/**
 * Derived, so a slice added above shows up here by itself.
 */
export type RootState = ReturnType<typeof reducer>
