import type { AnalyticsEvent } from '@/types'

export interface WalletOperation {
  subject?: AnalyticsEvent
  medium?: AnalyticsEvent
  network?: string
  signature?: AnalyticsEvent
  context?: AnalyticsEvent
  failed?: boolean
  dappUrl?: string
}

/** The properties of a `WALLET_OPERATION` event: always the same seven, and nothing else. */
export const creteAnalyticsEvent = ({
  subject,
  medium,
  network,
  signature,
  context,
  failed,
  dappUrl,
}: WalletOperation) => ({ subject, medium, network, signature, context, failed, dappUrl })
