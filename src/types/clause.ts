/**
 * Describes the steps of a transaction, first as they are requested and then as a receipt reports
 * them. A Clause is the plain request, and InterpretedClause adds a kind and readable amounts to
 * it. A TransactionReceipt carries a list of outputs, each with its own events and possibly
 * transfers.
 */
export enum ClauseType {
  TRANSFER = 'TRANSFER',
  CONTRACT_CALL = 'CONTRACT_CALL',
  DEPLOY_CONTRACT = 'DEPLOY_CONTRACT',
  SWAP_QSK_FOR_TOKENS = 'SWAP_QSK_FOR_TOKENS',
  SWAP_TOKENS_FOR_QSK = 'SWAP_TOKENS_FOR_QSK',
  SWAP_TOKENS_FOR_TOKENS = 'SWAP_TOKENS_FOR_TOKENS',
}

export interface Clause {
  /** Absent for a contract deployment. */
  to: string | null
  /**
   * A JavaScript number is exact only up to 2^53 - 1, so larger amounts need text.
   * useTransactionScreen turns either form into 0x-prefixed hex.
   */
  value: string | number
  /**
   * Required here, while a screen may leave it out: useNormalisedClauses then fills in '0x'.
   */
  data: string
  comment?: string
  abi?: unknown
}

/** For display only: amounts may be rounded, so never build a clause from one of these. */
export interface InterpretedClause extends Clause {
  type: ClauseType
  tokenSymbol?: string
  amount?: number
  /** In whole tokens, as decimal text. */
  exactAmount?: string
  path?: string[]
}

export interface SwapEvent {
  sender: string
  amount0In: string
  amount1In: string
  amount0Out: string
  amount1Out: string
  to: string
}

export interface SwapAmounts {
  paidAmount: string
  paidTokenAddress: string
  receivedAmount: string
  receivedTokenAddress: string
}

export interface ReceiptEvent {
  address?: string
  topics: string[]
  data: string
}

export interface ReceiptOutput {
  contractAddress?: string | null
  events: ReceiptEvent[]
  transfers?: { sender: string; recipient: string; amount: string }[]
}

export interface TransactionReceipt {
  gasUsed: number
  gasPayer: string
  paid: string
  reward: string
  reverted: boolean
  outputs: ReceiptOutput[]
  meta: {
    blockID: string
    blockNumber: number
    blockTimestamp: number
    txID?: string
    txOrigin?: string
  }
}
