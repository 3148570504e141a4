import { hexToBytes, toBigInt } from '@/chainkit/hex'
import { Transaction } from '@/chainkit/transaction'
import { highestPrice, isDynamic } from './fees'
import type { PooledTransaction } from './records'

/** The text goes to the wallet as it stands. */
export class TransactionRefused extends Error {
  constructor(
    message: string,
    readonly status: 400 | 403 = 403,
  ) {
    super(message)
  }
}

const malformed = (reason: string) => new TransactionRefused(`bad tx: ${reason}`, 400)
const rejected = (reason: string) => new TransactionRefused(`tx rejected: ${reason}`)

/** What the bytes alone tell: a well-formed transaction with good signatures. */
export function readTransaction(raw: unknown): PooledTransaction {
  if (typeof raw !== 'string' || !/^0x([0-9a-f]{2})+$/i.test(raw)) throw malformed('raw is not hexadecimal')
  const bytes = hexToBytes(raw)
  const transaction = decode(bytes)
  const { body, isDelegated, signature } = transaction
  if (!signature || signature.length !== (isDelegated ? 130 : 65)) throw malformed('invalid signature length')
  // The kit understands 27 and 28 as well; a node does not.
  if (signature[64]! > 1 || (isDelegated && signature[129]! > 1)) throw malformed('invalid signature')
  try {
    const { id, origin, gasPayer } = transaction
    if (!id || !origin || !gasPayer) throw malformed('invalid signature')
    return { id, origin, payer: gasPayer, isDelegated, body, size: bytes.length }
  } catch {
    throw malformed('invalid signature')
  }
}

function decode(bytes: Uint8Array): Transaction {
  try {
    return Transaction.decode(bytes, true)
  } catch {
    throw malformed('cannot be decoded')
  }
}

export interface ChainView {
  tag: number
  headNumber: number
  blockGasLimit: number
  /** Of the next block; none before the fork. */
  baseFee: bigint | undefined
  isKnown(id: string): boolean
  gasTokenOf(account: string): bigint
}

const referenceNumber = (blockRef: string) => Number.parseInt(blockRef.slice(2, 10), 16)

export const isExpired = ({ body }: PooledTransaction, blockNumber: number) =>
  blockNumber > referenceNumber(body.blockRef) + body.expiration

/** What only the chain's state can tell. Whether the sender's coins suffice shows in a trial run. */
export function admitTransaction(transaction: PooledTransaction, chain: ChainView): void {
  const { body, id } = transaction
  if (body.chainTag !== chain.tag) throw malformed('chain tag mismatch')
  if ((body.reserved?.features ?? 0) > 1) throw malformed('unsupported features')
  if (isDynamic(body) && chain.baseFee === undefined) throw malformed('transaction type not supported')
  if (toBigInt(body.gas) > BigInt(chain.blockGasLimit)) throw rejected('gas too large')
  if (Transaction.intrinsicGas(body.clauses) > Number(body.gas)) {
    throw malformed('intrinsic gas exceeds provided gas')
  }
  if (isDynamic(body) && toBigInt(body.maxPriorityFeePerGas ?? 0) > toBigInt(body.maxFeePerGas ?? 0)) {
    throw malformed('max fee per gas is less than max priority fee per gas')
  }
  if (chain.isKnown(id)) throw rejected('known tx')
  // One block ahead is a node that lags behind its neighbours, not a mistake.
  if (referenceNumber(body.blockRef) > chain.headNumber + 1) throw rejected('block ref out of schedule')
  if (isExpired(transaction, chain.headNumber + 1)) throw rejected('expired')
  if (highestPrice(body) < (chain.baseFee ?? 0n)) {
    throw rejected('gas price is less than block base fee')
  }
  if (chain.gasTokenOf(transaction.payer) < highestPrice(body) * toBigInt(body.gas)) {
    throw rejected('insufficient energy')
  }
}

export const insufficientBalance = () => rejected('insufficient balance for transfer')
