import { Mixpanel } from 'mixpanel-react-native'

export type EventProperties = Record<string, unknown>

export interface AnalyticsClient {
  start(): Promise<void>
  track(event: string, properties?: EventProperties): void
}

export function createAnalyticsClient(token: string): AnalyticsClient {
  const client = new Mixpanel(token, true)
  return {
    start: () => client.init(),
    track: (event, properties) => client.track(event, properties),
  }
}
