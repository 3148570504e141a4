import type { NodeReceipt } from '@/chainkit/nodeApi'
import { createAppAsyncThunk } from '@/store/createAppAsyncThunk'
import { addActivity } from '@/store/slices/activitiesSlice'
import { type Activity, ActivityStatus } from '@/types'
import type { PublishedMorvek } from '../node/chainConnection'

/** Records of early versions don't know until when the chain can take their transaction. */
const OLD_RECORD_TIMEOUT = 120_000

type Settlement = Pick<Activity, 'status' | 'timestamp' | 'blockNumber'>
type Reader = Pick<PublishedMorvek, 'genesis' | 'status' | 'transaction' | 'block'>

const settledBy = ({ meta, reverted }: NodeReceipt): Settlement => ({
  blockNumber: meta.blockNumber,
  timestamp: meta.blockTimestamp * 1000,
  status: reverted ? ActivityStatus.REVERTED : ActivityStatus.SUCCESS,
})

/**
 * A transaction counts as failed only when the chain can no longer take it. Shown as failed any earlier, it
 * would be paid a second time.
 */
async function settleTransaction(activity: Activity, morvek: Reader): Promise<Settlement> {
  const { txId, lastValidBlock, timestamp } = activity
  const readReceipt = async () => (txId ? morvek.transaction(txId).getReceipt() : null)
  const receipt = await readReceipt()
  if (receipt) return settledBy(receipt)

  const pending = { timestamp, blockNumber: 0, status: ActivityStatus.PENDING }
  if (lastValidBlock === undefined || morvek.status.head.number <= lastValidBlock) return pending
  // The node that gave no receipt may lag behind the head that another one told.
  if (!(await morvek.block(lastValidBlock + 1).get())) return pending
  const lateReceipt = await readReceipt()
  return lateReceipt ? settledBy(lateReceipt) : { ...pending, status: ActivityStatus.REVERTED }
}

/** Brings the status of a recorded activity up to date. Gives the activity as it is now stored. */
export const validateAndUpsertActivity = createAppAsyncThunk<
  Activity,
  { activity: Activity; morvek: Reader }
>('activity/upsertTransactionDetails', async ({ activity, morvek }, { dispatch, getState }) => {
  // The client can still serve the network that was selected before.
  if (activity.genesisId && activity.genesisId !== morvek.genesis.id) return activity

  const { status, timestamp, blockNumber, lastValidBlock } = activity
  const settlement = activity.isTransaction
    ? await settleTransaction(activity, morvek)
    : { status, timestamp, blockNumber }
  const isOverdue = lastValidBlock === undefined && Date.now() - settlement.timestamp > OLD_RECORD_TIMEOUT
  if (isOverdue && settlement.status === ActivityStatus.PENDING) settlement.status = ActivityStatus.REVERTED

  const stored = getState().activities.activities.find(({ id }) => id === activity.id)
  // Without a record the wallet was reset meanwhile.
  if (!stored) return activity
  const settled = { ...stored, ...settlement }
  const isChanged =
    settled.status !== stored.status ||
    settled.blockNumber !== stored.blockNumber ||
    settled.timestamp !== stored.timestamp
  if (isChanged) dispatch(addActivity(settled))
  return settled
})
