/*
 * Maps a node's HTTP interface onto one in-memory chain: reading blocks, accounts, transactions
 * and fees, simulating clauses and submitting signed transactions. Bodies pass a schema before
 * they reach the chain, and amounts leave as hex strings. The routes keep no state of their own,
 * so several sets can be built over the same chain and give the same answers. The log queries are
 * joined in from logRoutes.
 */
import { z } from 'zod'
import { TransactionRefused } from '../chain/admission'
import type { Chain } from '../chain/Chain'
import type { History } from '../chain/History'
import { type PooledTransaction, toHex } from '../chain/records'
import { coinKey, gasTokenKey } from '../chain/State'
import { HttpError, type Routes, reply } from '../http/router'
import { addressSchema, amountSchema, clauseSchema, parseBody } from '../http/schemas'
import { logRoutes } from './logs'

const NODE_VERSION = '2.3.0'
const SIMULATION_GAS = 40_000_000
/**
 * Stands in as the caller when a simulation names none.
 */
const NOBODY = `0x${'0'.repeat(40)}`

const simulationSchema = z.object({
  clauses: z.array(clauseSchema).default([]),
  caller: addressSchema.nullish(),
  gas: amountSchema.nullish(),
  gasPayer: addressSchema.nullish(),
})

/**
 * The interface of one chain's nodes; all its addresses answer from the same chain. What a node
 * doesn't know it answers with `null`, not with an error.
 */
export const nodeRoutes = (chain: Chain, history: History): Routes => ({
  'GET /blocks/:revision': ({ params }) =>
    reply(200, chain.block(params.revision ?? '') ?? null, {
      'x-morvekest-ver': NODE_VERSION,
      'x-genesis-id': chain.genesis.id,
    }),

  'GET /accounts/:address': ({ params }) => {
    // The path parameter goes through the same schema check as a body.
    const account = parseBody(addressSchema, params.address)
    return {
      balance: toHex(chain.state.amount(coinKey(account))),
      energy: toHex(chain.state.amount(gasTokenKey(account))),
      hasCode: chain.contracts.has(account),
    }
  },

  // Simulations see the newest state whatever the revision: only its existence is checked.
  'POST /accounts/*': ({ body, query }) => {
    if (!chain.block(query.get('revision') ?? 'best')) throw new HttpError(400, 'revision: not found')
    const { clauses, caller, gas } = parseBody(simulationSchema, body)
    // The chain's outputs carry two members more than are answered here, so they are taken out.
    return chain
      .simulate(clauses, caller ?? NOBODY, Number(gas ?? SIMULATION_GAS))
      .map(({ interpretations: _, contractAddress: __, ...output }) => output)
  },

  'POST /transactions': ({ body }) => {
    const { raw } = parseBody(z.object({ raw: z.string() }), body)
    try {
      return { id: chain.submit(raw) }
    } catch (error) {
      // A refusal by the chain is an expected outcome and keeps its own status and message. Other
      // errors are thrown on unchanged, so that they aren't mistaken for one.
      if (error instanceof TransactionRefused) throw new HttpError(error.status, error.message)
      throw error
    }
  },

  'GET /transactions/:id': ({ params, query }) => {
    const id = params.id?.toLowerCase() ?? ''
    const mined = chain.transactions.get(id)
    if (mined) {
      // Picks the three fields that place the transaction in a block; the receipt route gives the
      // whole meta.
      const { blockID, blockNumber, blockTimestamp } = mined.receipt.meta
      return describe(mined, { blockID, blockNumber, blockTimestamp })
    }
    // A transaction still in the pool is shown only to those who ask with "pending=true"; for
    // others it is null, like an unknown one. Its own meta is null until it is mined.
    const waiting = query.get('pending') === 'true' ? chain.pool.get(id) : undefined
    return waiting ? describe(waiting, null) : null
  },

  'GET /transactions/:id/receipt': ({ params }) =>
    chain.transactions.get(params.id?.toLowerCase() ?? '')?.receipt ?? null,

  'GET /fees/priority': () => ({ maxPriorityFeePerGas: toHex(chain.priorityFee) }),

  'GET /fees/history': ({ query }) => {
    const newest = chain.block(query.get('newestBlock') ?? 'best')
    if (!newest) throw new HttpError(400, 'newestBlock: not found')
    // Zero and text that isn't a number become 1. The count can't exceed the blocks that exist up
    // to newest: at block 4, a request for 10 gets 5, from block 0 to 4.
    const count = Math.min(Number(query.get('blockCount') ?? 1) || 1, newest.number + 1, 1024)
    // Without percentiles the answer has no reward member. With them each block gets the same row,
    // taken from the present priority fee: percentile 50 gives 20 + 40, so 60 percent of it.
    const percentiles = (query.get('rewardPercentiles') ?? '').split(',').filter(Boolean).map(Number)
    // Uses block numbers as array indexes, so chain.blocks must hold the blocks without gaps from
    // number 0.
    const blocks = chain.blocks.slice(newest.number + 1 - count, newest.number + 1)
    return {
      oldestBlock: blocks[0]?.id,
      baseFeePerGas: blocks.map(block => block.baseFeePerGas ?? '0x0'),
      gasUsedRatio: blocks.map(block => block.gasUsed / block.gasLimit),
      ...(percentiles.length > 0 ? { reward: blocks.map(() => percentiles.map(tipAt(chain))) } : {}),
    }
  },

  ...logRoutes(history),
})

/** Between a fifth of the suggested tip and all of it. */
const tipAt = (chain: Chain) => (percentile: number) =>
  toHex((chain.priorityFee * BigInt(Math.round(20 + percentile * 0.8))) / 100n)

/**
 * Leaves out the body's reserved member and spreads the rest to the top level.
 */
function describe({ id, origin, payer, isDelegated, body, size }: PooledTransaction, meta: object | null) {
  const { clauses, reserved: _, ...fields } = body
  return {
    id,
    ...fields,
    clauses,
    origin,
    delegator: isDelegated ? payer : null,
    size,
    meta,
  }
}
