import { addPendingActivity, type PendingRecord } from '@/chain/activities/recordActivities'
import { noteRefused } from '@/chain/activities/refusedTransactions'
import { type BalanceClient, updateAccountBalances } from '@/chain/balances/updateAccountBalances'
import type { Transaction } from '@/chainkit/transaction'
import { hideReportedCollection } from '@/store/actions/nftActions'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { removeActivity } from '@/store/slices/activitiesSlice'
import type { AppThunk } from '@/store/types'
import { ERROR_EVENTS, type Network } from '@/types'
import { error } from '@/utils/logger'
import { type Submission, submitTransaction } from './submitTransaction'

export interface Sending {
  /** Signed. */
  transaction: Transaction
  network: Pick<Network, 'currentUrl' | 'urls'>
  /** Of the sender. */
  address: string
  /** What the history shows until the chain has the transaction. */
  record?: PendingRecord
  /**
   * What else must be on record before a node can take the transaction, such as the request that it answers.
   * Gives false when the transaction mustn't go out any more.
   */
  onTransactionSigned?: (transaction: Transaction) => unknown
  /** Brings the state in memory to the disk. */
  flushState: () => void
  client: BalanceClient
}

/** Nothing that goes wrong beside the sending may stop it, or make the user send a second time. */
export async function attempt(message: string, step: () => unknown): Promise<unknown> {
  try {
    return await step()
  } catch (cause) {
    error(ERROR_EVENTS.SEND, message, cause)
    return undefined
  }
}

/**
 * The one way from a signed transaction to the chain. Its record is on the disk before a node can have it:
 * the application may be locked, offline or ended before an answer comes. Fails only when the transaction
 * was refused; the chain will never have it then, and its record is removed.
 * Gives nothing when it was withdrawn.
 */
export const sendTransaction =
  (sending: Sending): AppThunk<Promise<Submission | undefined>> =>
  async (dispatch, getState) => {
    const { transaction, network, address, record, onTransactionSigned, flushState, client } = sending
    const { currentUrl, urls } = network
    const { type: networkType } = selectSelectedNetwork(getState())
    const prepared = await attempt('Failed to prepare the sending: ', () =>
      onTransactionSigned?.(transaction),
    )
    if (prepared === false) return undefined
    await attempt('Failed to record the transaction: ', () => {
      if (record) dispatch(addPendingActivity(transaction, record))
    })
    await attempt('Failed to store the record of the transaction: ', flushState)
    try {
      const nodes = [currentUrl, ...urls.filter(url => url !== currentUrl)]
      const submission = await submitTransaction(transaction, nodes)
      // A report that may never arrive hides nothing.
      const isReported = record?.kind === 'report' && submission.isAccepted
      const reported = isReported ? record.collectionAddress : undefined
      await attempt('Failed to hide the reported collection: ', () => {
        if (reported) dispatch(hideReportedCollection(reported, address, networkType))
      })
      // Nobody waits for this.
      attempt(`Error updating balances after successfully sending a transaction: ${submission.id}`, () =>
        dispatch(updateAccountBalances(client, address)),
      )
      return submission
    } catch (cause) {
      error(ERROR_EVENTS.SEND, cause)
      if (transaction.id) {
        dispatch(removeActivity([transaction.id]))
        noteRefused(transaction.id)
      }
      throw cause
    }
  }
