/*
 * Gives a function that reports a transaction as separate events: its speed under a tracking name,
 * its delegation option and, on the main network only, its fee token. The network is the one
 * selected at the last drawing, so callers don't pass it.
 */
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { AnalyticsEvent, type DelegationType, GasPriceCoefficient, NETWORK_TYPE } from '@/types'

/**
 * A speed without an entry here would be reported as undefined.
 */
const SPEED_NAMES = {
  [GasPriceCoefficient.REGULAR]: 'SLOW',
  [GasPriceCoefficient.MEDIUM]: 'NORMAL',
  [GasPriceCoefficient.HIGH]: 'FAST',
}

interface Sent {
  speed: GasPriceCoefficient
  selectedDelegationOption: DelegationType
  selectedDelegationToken: string
}

/** How a transaction's fee was paid. */
export function useTransactionAnalytics() {
  const track = useAnalyticTracking()
  const { type } = useAppSelector(selectSelectedNetwork)
  return ({ speed, selectedDelegationOption, selectedDelegationToken }: Sent) => {
    track(AnalyticsEvent.TRANSACTION_SEND_GAS, { gasOption: SPEED_NAMES[speed] })
    track(AnalyticsEvent.TRANSACTION_SEND_DELEGATION, { delegationOption: selectedDelegationOption })
    if (type === NETWORK_TYPE.MAIN) {
      track(AnalyticsEvent.TRANSACTION_SEND_DELEGATION_TOKEN, { delegationToken: selectedDelegationToken })
    }
  }
}
