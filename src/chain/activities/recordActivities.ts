import type { Transaction } from '@/chainkit/transaction'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import { selectSelectedNetwork } from '@/store/selectors/networkSelectors'
import { addActivity } from '@/store/slices/activitiesSlice'
import type { AppThunk } from '@/store/types'
import type { Activity, Clause, Network } from '@/types'
import {
  createConnectedAppActivity,
  createSignCertificateActivity,
  createSingTypedDataActivity,
  type SignedTypedData,
} from './appActivities'
import {
  createPendingDappTransactionActivity,
  createPendingNFTTransferActivityFromTx,
  createPendingTransferActivityFromTx,
} from './pendingActivities'

const record =
  (build: (network: Network, accountAddress: string) => Activity): AppThunk =>
  (dispatch, getState) => {
    const { address } = selectSelectedAccount(getState())
    dispatch(addActivity(build(selectSelectedNetwork(getState()), address)))
  }

const nothing: AppThunk = () => {}

/** Give the clauses that the user asked for when the fee may be paid in a token. */
export const addPendingTransferTransactionActivity = (
  transaction: Transaction,
  ownClauses?: readonly Clause[],
  requestKey?: string,
): AppThunk =>
  transaction.id
    ? record(network => ({
        ...createPendingTransferActivityFromTx({ transaction, network, ownClauses }),
        requestKey,
      }))
    : nothing

export const addPendingNFTtransferTransactionActivity = (
  transaction: Transaction,
  ownClauses?: readonly Clause[],
): AppThunk =>
  transaction.id
    ? record(network => createPendingNFTTransferActivityFromTx({ transaction, network, ownClauses }))
    : nothing

export const addPendingDappTransactionActivity = (
  transaction: Transaction,
  name?: string,
  linkUrl?: string,
  ownClauses?: readonly Clause[],
): AppThunk =>
  record(network => createPendingDappTransactionActivity({ transaction, network, ownClauses }, name, linkUrl))

export const addConnectedAppActivity = (
  name?: string,
  linkUrl?: string,
  description?: string,
  methods?: string[],
): AppThunk =>
  record((network, address) =>
    createConnectedAppActivity(network, address, name, linkUrl, description, methods),
  )

export const addSignCertificateActivity = (
  name?: string,
  linkUrl?: string,
  content?: string,
  purpose?: string,
): AppThunk =>
  record((network, address) =>
    createSignCertificateActivity(network, address, name, linkUrl, content, purpose),
  )

export const addSignTypedDataActivity = (sender: string, typedData: SignedTypedData): AppThunk =>
  record(network => createSingTypedDataActivity(network, typedData.signer, sender, typedData))

/** What a sent transaction is put on record as. Plain data: it can travel with a route, and outlives its screen. */
export interface PendingRecord {
  kind: 'transfer' | 'nft' | 'dapp' | 'report'
  /** What the user asked for: a fee delegator may add a clause of its own. */
  ownClauses?: readonly Clause[]
  /** Of a dApp. */
  name?: string
  linkUrl?: string
  /** Of a report. */
  collectionAddress?: string
  /** Of the request that the transaction answers. */
  requestKey?: string
}

export const addPendingActivity = (
  transaction: Transaction,
  { kind, ownClauses, name, linkUrl, requestKey }: PendingRecord,
): AppThunk => {
  if (kind === 'transfer') return addPendingTransferTransactionActivity(transaction, ownClauses, requestKey)
  if (kind === 'nft') return addPendingNFTtransferTransactionActivity(transaction, ownClauses)
  return record(network => ({
    ...createPendingDappTransactionActivity({ transaction, network, ownClauses }, name, linkUrl),
    requestKey,
  }))
}
