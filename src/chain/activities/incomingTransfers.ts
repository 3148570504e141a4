/*
 * Builds the activity, and the clause that goes with it, for a transfer that an account received.
 * The clause is encoded anew from recipient, amount and token, and becomes the only one of the
 * activity. It also translates the indexer's kinds of transfers into activity types. Input that
 * fits no known kind gives undefined, except when a whole activity is being created: that throws
 * if there is no clause.
 */
import { QSK } from '@/constants/tokens'
import {
  type Activity,
  ActivityStatus,
  ActivityType,
  type Clause,
  DIRECTIONS,
  ERROR_EVENTS,
  type Network,
} from '@/types'
import { debug } from '@/utils/logger'
import { TransactionUtils } from '@/utils/TransactionUtils'

/** Kinds of transfers, in the indexer's words. */
export enum EventTypeResponse {
  QSK = 'QSK',
  FUNGIBLE_TOKEN = 'FUNGIBLE_TOKEN',
  NFT = 'NFT',
}

/**
 * Keyed by plain strings because the kind comes from outside; the undefined in the type makes
 * callers deal with kinds that are not listed.
 */
const ACTIVITY_TYPES: Record<string, ActivityType | undefined> = {
  [EventTypeResponse.QSK]: ActivityType.TRANSFER_QSK,
  [EventTypeResponse.FUNGIBLE_TOKEN]: ActivityType.TRANSFER_FT,
  [EventTypeResponse.NFT]: ActivityType.TRANSFER_NFT,
}

export function eventTypeToActivityType(eventType: string): ActivityType | undefined {
  const type = ACTIVITY_TYPES[eventType]
  if (!type) {
    debug(ERROR_EVENTS.ACTIVITIES, `Received not yet supported incoming transfer event type: ${eventType}`)
  }
  return type
}

/** The clause that makes such a transfer. */
export function createTransferClauseFromIncomingTransfer(
  recipient: string,
  amount: string,
  tokenAddress: string,
  type: ActivityType,
  sender?: string,
  tokenId?: string,
): Clause | undefined {
  switch (type) {
    // The tokenAddress argument is ignored here: the coin's address is always QSK.address.
    case ActivityType.TRANSFER_QSK:
      return TransactionUtils.encodeTransferFungibleTokenClause(recipient, amount, QSK.address)
    case ActivityType.TRANSFER_FT:
      return TransactionUtils.encodeTransferFungibleTokenClause(recipient, amount, tokenAddress)
    case ActivityType.TRANSFER_NFT:
      // Empty strings count as missing too, but the token id '0' is a non-empty string and passes.
      return sender && tokenId
        ? TransactionUtils.encodeTransferNonFungibleTokenClause(sender, recipient, tokenAddress, tokenId)
        : undefined
    default:
      return undefined
  }
}

/** `timestamp` is the block's, in seconds. */
export function createIncomingTransfer(
  id: string,
  blockNumber: number,
  timestamp: number,
  amount: string,
  recipient: string,
  sender: string,
  tokenAddress: string,
  network: Network,
): Activity {
  // Only these two types arise here, so neither a sender nor a token id has to be handed on for
  // the clause.
  const type = tokenAddress === QSK.address ? ActivityType.TRANSFER_QSK : ActivityType.TRANSFER_FT
  const clause = createTransferClauseFromIncomingTransfer(recipient, amount, tokenAddress, type)
  // Narrows the type as well: past this point the clauses list can't hold undefined.
  if (!clause) {
    throw new Error("Invalid encoded clause. Can't create incoming transfer activity from TransferLog")
  }
  // The log's id serves as both id and txId. The status is SUCCESS from the start, so this record
  // never passes through PENDING.
  return {
    from: sender,
    to: [recipient],
    id,
    txId: id,
    blockNumber,
    isTransaction: true,
    genesisId: network.genesis.id,
    type,
    timestamp: timestamp * 1000,
    status: ActivityStatus.SUCCESS,
    clauses: [clause],
    direction: DIRECTIONS.DOWN,
    amount,
    tokenAddress,
  }
}
