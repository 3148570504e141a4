import { MIXPANEL_TOKEN } from '@/constants/settings'
import { type AnalyticsClient, createAnalyticsClient, type EventProperties } from '@/platform/analytics'
import { type AnalyticsEvent, ERROR_EVENTS } from '@/types'
import { info, warn } from '@/utils/logger'
import { selectAnalyticsTrackingEnabled } from '../selectors/preferenceSelectors'
import type { AppThunk } from '../types'

/** Absent until the first start, and in builds without a project. */
export let mixpanel: AnalyticsClient | undefined

let isWanted = false

async function start(client: AnalyticsClient): Promise<void> {
  await client.start()
  // The user may have changed their mind while it started.
  if (!isWanted) client.stop()
}

export const AnalyticsUtils = {
  initialize(): void {
    isWanted = true
    if (!MIXPANEL_TOKEN) return
    try {
      mixpanel = createAnalyticsClient(MIXPANEL_TOKEN)
      start(mixpanel).catch(cause => warn(ERROR_EVENTS.APP, 'Analytics did not start', cause))
      info(ERROR_EVENTS.APP, 'Mixpanel initialized')
    } catch (cause) {
      warn(ERROR_EVENTS.APP, 'Analytics did not start', cause)
    }
  },

  /** The user doesn't want to be counted any more: the service's own events end as well. */
  stop(): void {
    isWanted = false
    try {
      mixpanel?.stop()
    } catch (cause) {
      warn(ERROR_EVENTS.APP, 'Analytics did not stop', cause)
    }
  },

  /** Dropped unless analytics are started and allowed. Never fails. */
  trackEvent:
    (event: AnalyticsEvent, properties?: EventProperties): AppThunk =>
    (_dispatch, getState) => {
      try {
        if (selectAnalyticsTrackingEnabled(getState())) mixpanel?.track(event, properties)
      } catch (cause) {
        warn(ERROR_EVENTS.APP, 'Error tracking event', cause)
      }
    },
}
