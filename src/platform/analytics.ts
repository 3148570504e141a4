/*
 * Wraps Mixpanel in a client that can be started, stopped and started again.
 */
import { Mixpanel } from 'mixpanel-react-native'

export type EventProperties = Record<string, unknown>

export interface AnalyticsClient {
  start(): Promise<void>
  /** Ends the service's automatic events too, until the next start. */
  stop(): void
  track(event: string, properties?: EventProperties): void
}

export function createAnalyticsClient(token: string): AnalyticsClient {
  const client = new Mixpanel(token, true)
  return {
    async start() {
      await client.init()
      // An earlier stop opted out, and that would otherwise still hold, so a start has to lift it.
      if (await client.hasOptedOutTracking()) client.optInTracking()
    },
    stop: () => client.optOutTracking(),
    track: (event, properties) => client.track(event, properties),
  }
}
