import { z } from 'zod'
import { amountSchema } from '@/chainkit/amount'
import { getIndexedHistoryEventOrigin, getTransactionOrigin } from '@/constants/endpoints'
import { type ActivityEvent, ActivitySupport, ERROR_EVENTS, type Network } from '@/types'
import { debug } from '@/utils/logger'
import { DEFAULT_PAGE_SIZE, failure, fetchFromEndpoint, type IndexerPage, pageOf } from '../indexer'

/** The indexer writes what an event lacks as null or not at all, and some amounts as numbers. */
const text = z
  .union([z.string(), z.number()])
  .nullish()
  .transform(value => (value == null ? undefined : String(value)))

/** An unreadable amount is unknown. */
const amount = z
  .union([
    amountSchema,
    z
      .number()
      .int()
      .nonnegative()
      .transform(value => BigInt(value).toString()),
  ])
  .optional()
  .catch(undefined)

const eventSchema = z.object({
  id: z.string(),
  txId: z.string(),
  blockNumber: z.number(),
  /** Seconds. */
  blockTimestamp: z.number(),
  /** Usually an `ActivityEvent`; the indexer may know newer ones. */
  eventName: z.string(),
  reverted: z.boolean().nullish(),
  origin: text,
  from: text,
  to: text,
  gasPayer: text,
  value: amount,
  contractAddress: text,
  tokenId: text,
  inputToken: text,
  outputToken: text,
  inputValue: amount,
  outputValue: amount,
  appId: text,
  proof: z.unknown().optional(),
  support: z.enum(ActivitySupport).optional().catch(undefined),
  votePower: text,
  voteWeight: text,
  proposalId: text,
  roundId: text,
  appVotes: z
    .array(z.object({ appId: z.string(), voteWeight: z.coerce.string() }))
    .optional()
    .catch(undefined),
  oldLevel: text,
  newLevel: text,
  levelId: text,
})
export type IndexedHistoryEvent = z.infer<typeof eventSchema>

const historyPage = pageOf(eventSchema)

/** One page of an account's history, newest first; all kinds of events unless some are named. */
export async function fetchIndexedHistoryEvent(
  address: string,
  page: number,
  network: Network,
  eventName: ActivityEvent[] = [],
): Promise<IndexerPage<IndexedHistoryEvent>> {
  debug(ERROR_EVENTS.ACTIVITIES, `Fetching activities for ${address}`)
  const query = { networkType: network.type, address, page, pageSize: DEFAULT_PAGE_SIZE, eventName }
  try {
    return await fetchFromEndpoint(getIndexedHistoryEventOrigin(query), historyPage)
  } catch (cause) {
    throw failure('Failed to fetch activities', cause)
  }
}

const transactionSchema = z.looseObject({
  id: z.string(),
  reverted: z.boolean(),
  /** The fee in base units of ZEMT. */
  paid: amount,
  clauses: z.array(z.object({ to: z.string().nullable(), value: amountSchema, data: z.string() })),
})
export type IndexedTransaction = z.infer<typeof transactionSchema>

export async function getTransaction(id: string, network: Network): Promise<IndexedTransaction> {
  try {
    return await fetchFromEndpoint(getTransactionOrigin(id, network.type), transactionSchema)
  } catch (cause) {
    throw failure('Failed to fetch transaction', cause)
  }
}
