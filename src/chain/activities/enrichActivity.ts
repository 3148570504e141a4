/*
 * Completes an activity with what its kind needs: a token and amount, a contract and token id, or
 * the name and link of a dApp. The helpers that take a clause share one signature, so
 * pendingActivities.ts can keep them in a table and choose by type. They return a copy, or the
 * activity itself when there is nothing to add.
 */
import { QSK } from '@/constants/tokens'
import { type Activity, ActivityType, type Clause, type DIRECTIONS, ERROR_EVENTS } from '@/types'
import { debug } from '@/utils/logger'
import { TransactionUtils } from '@/utils/TransactionUtils'

export const createFungibleTokenActivity = (
  activity: Activity,
  tokenAddress: string,
  amount: string | undefined,
  direction: DIRECTIONS,
): Activity => ({ ...activity, tokenAddress, amount, direction })

export const createNonFungibleTokenActivity = (
  activity: Activity,
  contractAddress: string,
  tokenId: string,
  direction: DIRECTIONS,
): Activity => ({ ...activity, contractAddress, tokenId, direction })

/** Without an amount when the clause can't be decoded: unknown is not zero. */
export const enrichActivityWithTokenData = (activity: Activity, clause: Clause, direction: DIRECTIONS) =>
  createFungibleTokenActivity(
    activity,
    clause.to ?? '',
    TransactionUtils.getAmountFromClause(clause),
    direction,
  )

/**
 * The token address comes from the constant, not from the clause's destination as it does for
 * other tokens.
 */
export const enrichActivityWithQskTransfer = (activity: Activity, clause: Clause, direction: DIRECTIONS) =>
  createFungibleTokenActivity(activity, QSK.address, TransactionUtils.getAmountFromClause(clause), direction)

/**
 * An undecodable clause is logged and the activity comes back as it was, so a dApp's transaction
 * still gets its record.
 */
export function enrichActivityWithNFTData(
  activity: Activity,
  clause: Clause,
  direction: DIRECTIONS,
): Activity {
  const transfer = TransactionUtils.decodeNonFungibleTokenTransferClause(clause)
  if (transfer) {
    return createNonFungibleTokenActivity(activity, clause.to ?? '', transfer.tokenId, direction)
  }
  debug(ERROR_EVENTS.ACTIVITIES, 'Unable to decode NFT transfer clause', clause)
  return activity
}

/**
 * Replaces whatever type was derived from the clauses.
 */
export const enrichActivityWithDappData = (activity: Activity, name?: string, linkUrl = ''): Activity => ({
  ...activity,
  type: ActivityType.DAPP_TRANSACTION,
  name,
  linkUrl,
})

/** Sorts the given list itself, newest first. */
export const sortActivitiesByTimestamp = (activities: Activity[]): Activity[] =>
  activities.sort((a, b) => b.timestamp - a.timestamp)
