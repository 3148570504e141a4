/*
 * Gives back a function that reports a transaction signed on a hardware wallet to analytics. A
 * dApp's request is reported with the dApp it came from, and the wallet's own sending with the
 * kind of asset.
 */
import type { PendingRecord } from '@/chain/activities/recordActivities'
import type { TransactionRequest } from '@/dapps/DAppRequest'
import { DAppUtils } from '@/dapps/DAppUtils'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { ActivityType, AnalyticsEvent } from '@/types'
import { ActivityUtils } from '@/utils/ActivityUtils'
import { creteAnalyticsEvent } from '@/utils/creteAnalyticsEvent'
import { URIUtils } from '@/utils/URIUtils'

/**
 * Types that aren't listed have no subject, and such sendings aren't reported.
 */
const subjects: Partial<Record<ActivityType, AnalyticsEvent>> = {
  [ActivityType.TRANSFER_QSK]: AnalyticsEvent.NATIVE_TOKEN,
  [ActivityType.TRANSFER_FT]: AnalyticsEvent.TOKEN,
  [ActivityType.TRANSFER_NFT]: AnalyticsEvent.NFT,
}

/** What kind of transaction was sent with a hardware wallet. */
export function useTrackSent() {
  const track = useAnalyticTracking()
  const { name: network } = useAppSelector(selectSelectedNetwork)
  return (record?: PendingRecord, request?: TransactionRequest) => {
    const common = { network, signature: AnalyticsEvent.HARDWARE }
    if (request) {
      const { appUrl, appName } = request
      // The query is cut off, so what a dApp put behind the question mark isn't reported. An
      // address that isn't valid is replaced by the dApp's name.
      const dappUrl = URIUtils.isValid(appUrl) ? DAppUtils.withoutQuery(appUrl) : appName
      const context = AnalyticsEvent.IN_APP
      track(
        AnalyticsEvent.WALLET_OPERATION,
        creteAnalyticsEvent({ ...common, medium: AnalyticsEvent.DAPP, context, dappUrl }),
      )
      // A request takes precedence: the record isn't looked at, and one sending gives one event.
      return
    }
    const subject = record?.ownClauses && subjects[ActivityUtils.getActivityTypeFromClause(record.ownClauses)]
    // Reached without a record, without own clauses, or with a type missing from the table above.
    if (!subject) return
    const send = AnalyticsEvent.SEND
    track(
      AnalyticsEvent.WALLET_OPERATION,
      creteAnalyticsEvent({ ...common, medium: send, context: send, subject }),
    )
  }
}
