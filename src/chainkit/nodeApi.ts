import { z } from 'zod'
import { amountSchema } from './amount'

/** Where a node answers, and what it must say for an answer to be believed. */
export const nodePaths = {
  /** A block id, a number, "best" or "finalized". Null for an unknown block. */
  block: (revision: string | number) => `/blocks/${revision}`,
  /** With `pending=true` also while it waits. Null when unknown. */
  transaction: (id: string) => `/transactions/${id}`,
  /** Null until the transaction is in a block. */
  receipt: (id: string) => `/transactions/${id}/receipt`,
  /** POST with `revision`: one output for each clause that was run. */
  simulation: '/accounts/*',
  /** POST with {range, options, criteriaSet, order}. */
  eventLogs: '/logs/event',
  transferLogs: '/logs/transfer',
  /** With `blockCount`, `newestBlock` and `rewardPercentiles` ("20,40,75"). */
  feeHistory: '/fees/history',
  priorityFee: '/fees/priority',
}

const hex = z.string().regex(/^0x[0-9a-f]*$/i)
/** An amount too; "0x" means 0. */
const price = z.string().regex(/^0x[0-9a-f]{0,64}$/i)
const bytes32 = z.string().regex(/^0x[0-9a-f]{64}$/i)
const text = z
  .string()
  .nullish()
  .transform(value => value ?? '')
const count = z.number().int().nonnegative()

export const blockSchema = z.looseObject({
  id: bytes32,
  number: count,
  timestamp: count,
  parentID: bytes32,
  /** Only after the chain has moved to dynamic fees. */
  baseFeePerGas: price.optional(),
})

export const transactionSchema = z.looseObject({ id: bytes32, origin: z.string() })

const eventSchema = z.looseObject({
  address: z.string().optional(),
  topics: z.array(z.string()),
  data: z.string(),
})

const coinTransferSchema = z.looseObject({
  sender: z.string(),
  recipient: z.string(),
  amount: amountSchema,
})

export const receiptSchema = z.looseObject({
  gasUsed: count,
  gasPayer: z.string(),
  paid: amountSchema,
  reward: amountSchema,
  reverted: z.boolean(),
  outputs: z.array(
    z.looseObject({
      contractAddress: z.string().nullish(),
      events: z.array(eventSchema),
      transfers: z.array(coinTransferSchema).optional(),
    }),
  ),
  meta: z.looseObject({
    blockID: bytes32,
    blockNumber: count,
    blockTimestamp: count,
    txID: z.string().optional(),
    txOrigin: z.string().optional(),
  }),
})

export const outputSchema = z.looseObject({
  data: hex,
  gasUsed: count,
  reverted: z.boolean(),
  vmError: text,
  revertReason: text,
})

const logMetaSchema = z.looseObject({ blockNumber: count, blockTimestamp: count })
export const eventLogSchema = eventSchema.extend({ meta: logMetaSchema })
export const transferLogSchema = coinTransferSchema.extend({ meta: logMetaSchema })

export const feeHistorySchema = z.looseObject({
  baseFeePerGas: z.array(price),
  reward: z.array(z.array(price)).nullish(),
})

export const priorityFeeSchema = z.looseObject({ maxPriorityFeePerGas: price })

export type NodeBlock = z.infer<typeof blockSchema>
export type NodeTransaction = z.infer<typeof transactionSchema>
export type NodeReceipt = z.infer<typeof receiptSchema>
export type ClauseOutput = z.infer<typeof outputSchema>
export type EventLog = z.infer<typeof eventLogSchema>
export type TransferLog = z.infer<typeof transferLogSchema>

export interface SimulationBody {
  clauses: { to: string | null; value: string; data: string }[]
  caller?: string
  gas?: number
  gasPrice?: string
  gasPayer?: string
}
