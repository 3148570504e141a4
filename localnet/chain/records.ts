/*
 * Plain data shapes for blocks, transactions and their results, plus a hex formatter. A mined
 * transaction is a pooled one with its receipt and interpretations added, so code written for the
 * pooled shape accepts both.
 */
import type { TransactionBody } from '@/chainkit/transaction'
import type { GenesisBlock } from '@/types'
import type { CoinTransfer, EventLog, Interpretation } from './contract'

export interface Block extends GenesisBlock {
  baseFeePerGas?: string
}

export interface BlockMeta {
  blockID: string
  blockNumber: number
  blockTimestamp: number
}

export interface PooledTransaction {
  id: string
  origin: string
  /** Who pays the fee. */
  payer: string
  isDelegated: boolean
  body: TransactionBody
  size: number
}

export interface OutputRecord {
  contractAddress: string | null
  events: EventLog[]
  transfers: CoinTransfer[]
}

export interface Receipt {
  type: number
  gasUsed: number
  gasPayer: string
  paid: string
  reward: string
  reverted: boolean
  /** Empty when reverted. */
  outputs: OutputRecord[]
  meta: BlockMeta & { txID: string; txOrigin: string }
}

export interface MinedTransaction extends PooledTransaction {
  receipt: Receipt
  /** One list for each clause. */
  interpretations: Interpretation[][]
}

/**
 * Adds no padding: 255 gives 0xff and 0 gives 0x0. Amounts must not be negative, as -1 would give
 * 0x-1.
 */
export const toHex = (amount: bigint | number) => `0x${amount.toString(16)}`
