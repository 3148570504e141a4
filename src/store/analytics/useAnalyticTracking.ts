/*
 * Gives components a function that dispatches analytics events to the store.
 */
import { useCallback } from 'react'
import type { EventProperties } from '@/platform/analytics'
import type { AnalyticsEvent } from '@/types'
import { useAppDispatch } from '../hooks'
import { AnalyticsUtils } from './AnalyticsUtils'

/** Reports what the user does, if they allow it. */
export function useAnalyticTracking() {
  const dispatch = useAppDispatch()
  // Stays the same function between renders, so effects may depend on it.
  return useCallback(
    (event: AnalyticsEvent, properties?: EventProperties) => {
      dispatch(AnalyticsUtils.trackEvent(event, properties))
    },
    [dispatch],
  )
}
