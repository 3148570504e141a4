import type { AnalyticsClient, EventProperties } from './analytics'
import { browserDevice } from './browser/device'

export type { AnalyticsClient, EventProperties }

/** Events of the browser build stay in the browser. */
export function createAnalyticsClient(_token: string): AnalyticsClient {
  return {
    start: async () => {},
    stop: () => {},
    track: (name, properties) => {
      browserDevice.analyticsEvents.push({ name, properties })
    },
  }
}
