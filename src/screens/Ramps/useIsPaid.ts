import { useAppSelector } from '@/store/hooks'
import { selectAllActivities } from '@/store/selectors/activitySelectors'
import { useWaitTransaction } from '@/transactions/sending/useWaitTransaction'
import { type Activity, ActivityStatus } from '@/types'

const newer = (a: Activity | undefined, b: Activity) => (a && a.timestamp > b.timestamp ? a : b)

/**
 * Whether the payment that was asked for is on its way or done. Its record tells, which is there before anything
 * is sent: nobody must pay twice. Whoever's payment has failed can pay again.
 */
export function useIsPaid(requestKey: string | undefined): boolean {
  const payment = useAppSelector(state =>
    requestKey
      ? selectAllActivities(state)
          .filter(activity => activity.requestKey === requestKey)
          .reduce<Activity | undefined>(newer, undefined)
      : undefined,
  )
  const { isFailure } = useWaitTransaction({
    txId: payment?.txId,
    lastValidBlock: payment?.lastValidBlock,
  })
  return payment !== undefined && payment.status !== ActivityStatus.REVERTED && !isFailure
}
