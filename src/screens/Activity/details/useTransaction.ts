import { useQuery } from '@tanstack/react-query'
import { getTransaction, type IndexedTransaction } from '@/chain/activities/historyApi'
import { hasIndexer } from '@/chain/indexer'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { type Activity, ActivityStatus } from '@/types'

/** Until the indexer answers, the activity's own status counts; without one there is none. */
export function settledStatus(
  transaction: Pick<IndexedTransaction, 'reverted'> | undefined,
  { status }: Pick<Activity, 'status'>,
): ActivityStatus | undefined {
  if (!transaction) return status
  return transaction.reverted ? ActivityStatus.REVERTED : ActivityStatus.SUCCESS
}

/** What the indexer knows of the activity's transaction. */
export function useTransaction(activity: Activity) {
  const network = useAppSelector(selectSelectedNetwork)
  const { txId = '', status } = activity
  const { data, isFetching } = useQuery({
    // With the status, since the indexer only knows a pending transaction once it is settled.
    queryKey: ['activityBox', txId, network.type, status],
    queryFn: () => getTransaction(txId, network),
    enabled: txId !== '' && hasIndexer(network),
  })
  return { transaction: data, isLoading: isFetching, status: settledStatus(data, activity) }
}
