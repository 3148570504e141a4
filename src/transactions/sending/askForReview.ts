/*
 * Asks for a store review through `request`, once three weeks have passed since the timestamp in
 * the store.
 */
import { requestStoreReview } from '@/platform/storeReview'
import { selectLastReviewTimestamp } from '@/store/selectors/preferenceSelectors'
import { setLastReviewTimestamp } from '@/store/slices/userPreferencesSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS } from '@/types'
import { error } from '@/utils/logger'

const THREE_WEEKS = 21 * 24 * 60 * 60 * 1000

/** Asks for a store review, if the last one is long enough ago. Never fails. */
export const askForReview =
  (request = requestStoreReview): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const last = new Date(selectLastReviewTimestamp(getState())).getTime()
    // Negated so that an unreadable timestamp ends here too: its time is NaN, and comparisons with
    // NaN are false.
    if (!(last + THREE_WEEKS < Date.now())) return
    try {
      // Without a truthy answer the old timestamp stays, so the next call asks again.
      if (await request()) dispatch(setLastReviewTimestamp(new Date().toISOString()))
    } catch (cause) {
      error(ERROR_EVENTS.SEND, 'InAppReview error: ', cause)
    }
  }
