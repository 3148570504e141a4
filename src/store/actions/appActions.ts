/*
 * Puts the store back to its start and passes the name of the current screen to the analytics
 * slice. resetApp goes through resetActions and dispatches one reset after another, so a slice
 * keeps its data unless its reset stands in that list. Success or failure comes back as a boolean.
 */
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'
import { resetAccountState } from '../slices/accountSlice'
import { resetActivityState } from '../slices/activitiesSlice'
import { resetAnalyticsState, setScreen } from '../slices/analyticsSlice'
import { resetBalancesState } from '../slices/balanceSlice'
import { resetBrowserState } from '../slices/browserSlice'
import { resetCacheState } from '../slices/cacheSlice'
import { resetContactsState } from '../slices/contactsSlice'
import { resetCurrencyState } from '../slices/currencySlice'
import { resetDelegationState } from '../slices/delegationSlice'
import { resetDeviceState } from '../slices/deviceSlice'
import { resetDiscoveryState } from '../slices/discoverySlice'
import { resetNetworkState } from '../slices/networkSlice'
import { resetNftState } from '../slices/nftSlice'
import { resetPendingState } from '../slices/pendingSlice'
import { resetTokensState } from '../slices/tokenSlice'
import { resetUserPreferencesState } from '../slices/userPreferencesSlice'
import { resetVersionUpdateState } from '../slices/versionUpdateSlice'
import { resetWalletConnectState } from '../slices/walletConnectSessionsSlice'
import type { AppThunk } from '../types'

export const setCurrentMountedScreen =
  (routeName: string): AppThunk =>
  dispatch => {
    dispatch(setScreen(routeName))
  }

/** Of every slice but "beat" and "notification", which survive a reset. */
export const resetActions = [
  resetCurrencyState,
  resetActivityState,
  resetBalancesState,
  resetTokensState,
  resetAccountState,
  resetCacheState,
  resetContactsState,
  resetDelegationState,
  resetDeviceState,
  resetNetworkState,
  resetNftState,
  resetDiscoveryState,
  resetUserPreferencesState,
  resetWalletConnectState,
  resetPendingState,
  resetAnalyticsState,
  resetBrowserState,
  resetVersionUpdateState,
]

/** True once every slice is back at its start. */
export const resetApp = (): AppThunk<Promise<boolean>> => async dispatch => {
  try {
    // Each dispatch finishes before the next begins, in the order of the list. Nothing is rolled
    // back: if the third reset throws, the first two slices are already cleared and the rest keep
    // what they had.
    for (const reset of resetActions) dispatch(reset())
    return true
  } catch (cause) {
    // The cause goes to the log only. The caller sees false rather than a rejected promise, so the
    // result has to be checked.
    error(ERROR_EVENTS.SECURITY, 'Failed to reset the application state', cause)
    return false
  }
}
