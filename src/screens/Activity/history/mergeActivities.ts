import { sortActivitiesByTimestamp } from '@/chain/activities/enrichActivity'
import { type Activity, ActivityStatus, ActivityType } from '@/types'
import { FilterType, type HistoryFilter } from './filters'

/** What no indexer tells of, or only as an unknown transaction. */
const APP_KINDS: readonly ActivityType[] = [
  ActivityType.DAPP_TRANSACTION,
  ActivityType.SIGN_CERT,
  ActivityType.SIGN_TYPED_DATA,
  ActivityType.CONNECTED_APP_TRANSACTION,
]
const SIGNATURES: readonly ActivityType[] = [ActivityType.SIGN_CERT, ActivityType.SIGN_TYPED_DATA]

function isOfFilter({ type, value }: HistoryFilter, activity: Activity): boolean {
  if (type === FilterType.ALL) return true
  const kinds: readonly ActivityType[] = type === FilterType.DAPPS ? APP_KINDS : value
  return kinds.includes(activity.type)
}

interface Sources {
  filter: HistoryFilter
  /** Of all loaded pages, newest first. Absent while the indexer has told nothing. */
  indexed?: readonly Activity[]
  /** Whether older entries are still to come from the indexer. */
  hasMore: boolean
  /** The indexer can't be reached: it may know more by now than `indexed`. */
  hasFailed?: boolean
  /** What the wallet recorded itself for the account and the chain. */
  local: readonly Activity[]
}

const oldestOf = (activities: readonly Activity[]): number =>
  activities.reduce((oldest, { timestamp }) => Math.min(oldest, timestamp), Infinity)

/** The one place that decides which entries a list of the history has, newest first. */
export function mergeActivities({
  filter,
  indexed,
  hasMore,
  hasFailed,
  local,
}: Sources): readonly Activity[] {
  if (!indexed) {
    return sortActivitiesByTimestamp(local.filter(activity => isOfFilter(filter, activity)))
  }
  if (filter.type !== FilterType.ALL && !hasFailed) return indexed

  // Older local entries wait for the pages that reach back to them.
  const reachesTo = hasMore && indexed.length > 0 ? oldestOf(indexed) : -Infinity
  const known = new Set(indexed.map(({ txId }) => txId))
  const isKnown = ({ txId }: Activity) => txId !== undefined && known.has(txId)
  const added = local.filter(
    activity => !isKnown(activity) && !SIGNATURES.includes(activity.type) && isOfFilter(filter, activity),
  )
  if (added.length === 0) return indexed
  // Records have the phone's time. Where that is slow, what was sent just now would wait for a page below.
  const isOutOfSight = ({ timestamp }: Activity) => timestamp < reachesTo
  const pending = added.filter(entry => isOutOfSight(entry) && entry.status === ActivityStatus.PENDING)
  const inSight = added.filter(entry => !isOutOfSight(entry))
  return [...pending, ...sortActivitiesByTimestamp([...indexed, ...inSight])]
}
