/*
 * Makes the pending record of a transaction that the wallet has just sent, before the chain has a
 * receipt for it. A common base is derived from the transaction, with the user's own clauses moved
 * to the front; its type and first clause then decide which details are added. The transfer and
 * NFT builders throw when the transaction is of another kind or can't be decoded, whereas the dApp
 * builder accepts any kind.
 */
import type { Transaction } from '@/chainkit/transaction'
import { chainTagToGenesisId } from '@/constants/networks'
import { type Activity, ActivityStatus, ActivityType, type Clause, DIRECTIONS, type Network } from '@/types'
import { ActivityUtils } from '@/utils/ActivityUtils'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { TransactionUtils } from '@/utils/TransactionUtils'
import {
  enrichActivityWithDappData,
  enrichActivityWithNFTData,
  enrichActivityWithQskTransfer,
  enrichActivityWithTokenData,
} from './enrichActivity'

export interface SentTransaction {
  transaction: Transaction
  /** The network that it was sent on. */
  network?: Network
  /** What the user asked for, when a fee delegator may have added a clause of its own. */
  ownClauses?: readonly Clause[]
}

/**
 * The chain tag is the last byte of the genesis id: an id ending in "4a" gives 74.
 */
const chainTagOf = ({ genesis }: Network) => Number.parseInt(genesis.id.slice(-2), 16)

/**
 * A text by which two clauses can be compared by content, since the transaction's clauses need not
 * be the same objects as the user's. Letter case is levelled, and a clause without a destination
 * gets an empty first part.
 */
const formOf = ({ to, value, data }: Clause): string =>
  [to?.toLowerCase(), BigNutils(value).toString, data.toLowerCase()].join()

/** A delegator that takes its fee in a token may put the payment before the user's own clauses. */
function ownClausesFirst({ transaction, ownClauses }: SentTransaction): Clause[] {
  const { body, isDelegated, gasPayer } = transaction
  // Without a delegator there is no fee clause to move.
  if (!isDelegated) return body.clauses
  const own = ownClauses?.map(formOf)
  // When the user's clauses are known, whatever is not among them is the fee. Otherwise a clause
  // counts as the fee if its destination is the gas payer.
  const isFee = (clause: Clause): boolean =>
    own
      ? !own.includes(formOf(clause))
      : AddressUtils.compareAddresses(ActivityUtils.getDestinationAddressFromClause(clause), gasPayer)
  // Both filters keep the order and together keep every clause: [fee, a, b] becomes [a, b, fee].
  return [...body.clauses.filter(clause => !isFee(clause)), ...body.clauses.filter(isFee)]
}

/** From the first 4 bytes of the block reference, which are that block's number. */
export const lastValidBlockOf = ({ body }: Transaction) =>
  Number(body.blockRef.slice(0, 10)) + body.expiration

/**
 * The builders below take the first clause as the one that the user meant, which holds only
 * because the clauses are reordered here, before the type is derived from them.
 */
function createBaseActivityFromTx(sent: SentTransaction) {
  const { transaction, network } = sent
  const { body, id = '', origin = '', gasPayer = '', isDelegated } = transaction
  const clauses = ownClausesFirst(sent)
  // The given network counts only if its tag matches the one in the transaction; otherwise the
  // genesis id is looked up by that tag.
  const isOnNetwork = network && chainTagOf(network) === body.chainTag
  // Block number 0 and the local clock are provisional: a receipt replaces both. Until the chain's
  // head has passed lastValidBlock, the record stays pending. Using satisfies instead of a return
  // type keeps clauses known to be present for the callers.
  return {
    from: origin,
    to: clauses.map(clause => ActivityUtils.getDestinationAddressFromClause(clause) ?? ''),
    id,
    txId: id,
    genesisId: isOnNetwork ? network.genesis.id : chainTagToGenesisId[body.chainTag],
    gasUsed: Number(body.gas),
    clauses,
    delegated: isDelegated,
    status: ActivityStatus.PENDING,
    isTransaction: true,
    timestamp: Date.now(),
    gasPayer,
    blockNumber: 0,
    lastValidBlock: lastValidBlockOf(transaction),
    type: ActivityUtils.getActivityTypeFromClause(clauses),
    direction: DIRECTIONS.UP,
    outputs: [],
  } satisfies Activity
}

/**
 * Rejects undefined only, so an amount of '0' or an empty string passes.
 */
function required<T>(value: T | undefined, message: string): T {
  if (value === undefined) throw new Error(message)
  return value
}

/** The pending transfer of coins or tokens that the transaction makes. */
export function createPendingTransferActivityFromTx(sent: SentTransaction): Activity {
  const activity = createBaseActivityFromTx(sent)
  const [clause] = activity.clauses
  const isTransfer = activity.type === ActivityType.TRANSFER_QSK || activity.type === ActivityType.TRANSFER_FT
  // A transaction without clauses ends here as well.
  if (!clause || !isTransfer) throw new Error('Invalid transaction type')
  return {
    ...activity,
    amount: required(TransactionUtils.getAmountFromClause(clause), 'Invalid amount'),
    tokenAddress: required(TransactionUtils.getContractAddressFromClause(clause), 'Invalid address'),
  }
}

/**
 * Stricter than enrichActivityWithNFTData: a token id that can't be decoded throws instead of
 * leaving the activity without one.
 */
export function createPendingNFTTransferActivityFromTx(sent: SentTransaction): Activity {
  const activity = createBaseActivityFromTx(sent)
  const [clause] = activity.clauses
  if (!clause || activity.type !== ActivityType.TRANSFER_NFT) throw new Error('Invalid transaction type')
  return {
    ...activity,
    contractAddress: required(TransactionUtils.getContractAddressFromClause(clause), 'Invalid address'),
    tokenId: required(
      TransactionUtils.decodeNonFungibleTokenTransferClause(clause)?.tokenId,
      'Invalid tokenId',
    ),
  }
}

/**
 * Types that are missing here are treated as a dApp's own transaction.
 */
const TRANSFERS: Partial<Record<ActivityType, typeof enrichActivityWithTokenData>> = {
  [ActivityType.TRANSFER_FT]: enrichActivityWithTokenData,
  [ActivityType.TRANSFER_QSK]: enrichActivityWithQskTransfer,
  [ActivityType.TRANSFER_NFT]: enrichActivityWithNFTData,
}

/** A dApp's transaction: the transfer that it makes, or the dApp itself when it does anything else. */
export function createPendingDappTransactionActivity(
  sent: SentTransaction,
  name?: string,
  linkUrl?: string,
): Activity {
  const activity = createBaseActivityFromTx(sent)
  const [clause] = activity.clauses
  // Undefined both for a transaction without clauses and for a type that is no transfer.
  const enrich = clause && TRANSFERS[activity.type]
  // For a transfer the dApp's name and link are not recorded.
  return enrich
    ? enrich(activity, clause, DIRECTIONS.UP)
    : enrichActivityWithDappData(activity, name, linkUrl)
}
