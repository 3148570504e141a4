/*
 * Runs a blockchain in memory. A signed transaction enters through `submit`, which checks it,
 * tries it on a throwaway child of the state and leaves it in the pool. `mine` then runs what is
 * due against the real state, builds the block and hands both to the listeners. `simulate` also
 * works on a child state, but takes no fee and leaves nothing behind. Admission and mining share
 * `forked` and `baseFee`, so changing either also affects transactions that already wait.
 */
import { blake2b256 } from '@/chainkit/hash'
import { bytesToHex, toBigInt } from '@/chainkit/hex'
import { Transaction } from '@/chainkit/transaction'
import type { GenesisBlock } from '@/types'
import { admitTransaction, insufficientBalance, isExpired, readTransaction } from './admission'
import type { Contract } from './contract'
import { type ClauseResult, type ExecutableClause, executeClauses, lacksBalance } from './execution'
import { BASE_GAS_PRICE, chargedPrice, highestPrice, STANDARD_PRIORITY_FEE } from './fees'
import type { Block, BlockMeta, MinedTransaction, OutputRecord, PooledTransaction } from './records'
import { toHex } from './records'
import { gasTokenKey, State } from './State'

const FINALITY_DEPTH = 6

type BlockListener = (block: Block, transactions: MinedTransaction[]) => void

interface ForcedReverts {
  count: number
  reason: string
}

/** One chain in memory: its state, its blocks, and the transactions that wait for the next block. */
export class Chain {
  readonly state = new State()
  /**
   * A block's index is its number, which `block` and `finalized` rely on, so blocks may only be
   * appended.
   */
  readonly blocks: Block[]
  readonly transactions = new Map<string, MinedTransaction>()
  readonly pool = new Map<string, PooledTransaction>()

  /** Whether the next blocks have a base fee. */
  forked: boolean
  baseFee = BASE_GAS_PRICE
  /** The base fee grows by this many percent with each block. */
  baseFeeGrowth = 0
  priorityFee = STANDARD_PRIORITY_FEE
  /** While off, blocks come but leave the waiting transactions alone. */
  takesTransactions = true
  forcedReverts: ForcedReverts = { count: 0, reason: '' }

  private readonly listeners = new Set<BlockListener>()
  private readonly numbersById = new Map<string, number>()

  constructor(
    genesis: GenesisBlock,
    readonly contracts: ReadonlyMap<string, Contract>,
    forked: boolean,
  ) {
    this.blocks = [genesis]
    this.numbersById.set(genesis.id, 0)
    this.forked = forked
  }

  get genesis(): Block {
    return this.blocks[0]!
  }

  get head(): Block {
    return this.blocks.at(-1)!
  }

  /**
   * With the head at 10 this is block 4; up to 6 it is still genesis.
   */
  get finalized(): Block {
    return this.blocks[Math.max(0, this.head.number - FINALITY_DEPTH)]!
  }

  /**
   * The last byte of the genesis id: one that ends in `a7` gives 167, and `admitTransaction`
   * refuses a transaction with another tag.
   */
  get tag(): number {
    return Number.parseInt(this.genesis.id.slice(-2), 16)
  }

  /** A block id, a number (also as text), or one of the words that nodes know. */
  block(revision: string): Block | undefined {
    if (revision === 'best' || revision === 'next') return this.head
    if (revision === 'justified' || revision === 'finalized') return this.finalized
    if (/^0x[0-9a-f]{64}$/i.test(revision)) {
      const number = this.numbersById.get(revision.toLowerCase())
      return number === undefined ? undefined : this.blocks[number]
    }
    return /^(\d+|0x[0-9a-f]{1,8})$/i.test(revision) ? this.blocks[Number(revision)] : undefined
  }

  onBlock(listener: BlockListener): () => void {
    this.listeners.add(listener)
    return () => this.listeners.delete(listener)
  }

  /** Takes a signed transaction in, or throws `TransactionRefused`. */
  submit(raw: unknown): string {
    const transaction = readTransaction(raw)
    admitTransaction(transaction, {
      tag: this.tag,
      headNumber: this.head.number,
      blockGasLimit: this.genesis.gasLimit,
      baseFee: this.forked ? this.baseFee : undefined,
      isKnown: id => this.pool.has(id) || this.transactions.has(id),
      gasTokenOf: account => this.state.amount(gasTokenKey(account)),
    })
    // Only a lack of coins keeps a transaction out here; one that reverts for another reason is
    // accepted and later mined as reverted.
    if (lacksBalance(this.run(this.state.child(), transaction))) throw insufficientBalance()
    this.pool.set(transaction.id, transaction)
    return transaction.id
  }

  simulate(clauses: ExecutableClause[], caller: string, gas: number): ClauseResult[] {
    return executeClauses(this.state.child(), clauses, { caller, contracts: this.contracts, gas })
  }

  mine(): Block {
    const parent = this.head
    const number = parent.number + 1
    const timestamp = Math.max(parent.timestamp, Math.floor(Date.now() / 1000))
    // Receipts carry the block id, so it must exist before any transaction runs; it therefore
    // covers the whole pool, taken or not.
    const hash = bytesToHex(blake2b256(parent.id, String(timestamp), ...this.pool.keys()))
    // The first eight digits are the block number, so block 26 starts with `0x0000001a`. Admission
    // and expiry read it back from a block reference.
    const id = `0x${number.toString(16).padStart(8, '0')}${hash.slice(10)}`
    const mined = this.takesTransactions
      ? this.takeFromPool({ blockID: id, blockNumber: number, blockTimestamp: timestamp })
      : []
    const block: Block = {
      ...parent,
      number,
      id,
      parentID: parent.id,
      timestamp,
      size: 350 + mined.reduce((size, transaction) => size + transaction.size, 0),
      gasUsed: mined.reduce((gas, { receipt }) => gas + receipt.gasUsed, 0),
      totalScore: parent.totalScore + 1,
      txsRoot: bytesToHex(blake2b256(...mined.map(transaction => transaction.id))),
      txsFeatures: 1,
      transactions: mined.map(transaction => transaction.id),
    }
    // The spread above copies the parent's base fee, which must go when `forked` has been turned
    // off in between.
    if (this.forked) block.baseFeePerGas = toHex(this.baseFee)
    else delete block.baseFeePerGas

    // The block was charged at the old fee, so this must follow `takeFromPool`. A fee of 1000 with
    // a growth of 12.5 rises by 1000 * 1250 / 10000 = 125.
    this.baseFee += (this.baseFee * BigInt(Math.round(this.baseFeeGrowth * 100))) / 10_000n
    this.blocks.push(block)
    this.numbersById.set(id, number)
    for (const listener of this.listeners) listener(block, mined)
    return block
  }

  /** In order of arrival, except that a transaction waits for the one it depends on. */
  private takeFromPool(meta: BlockMeta): MinedTransaction[] {
    const taken: MinedTransaction[] = []
    for (const transaction of this.pool.values()) {
      const { id, body } = transaction
      // `include` records each transaction at once, so a dependency mined earlier in this loop
      // counts.
      const dependency = body.dependsOn ? this.transactions.get(body.dependsOn) : undefined
      const isDead = isExpired(transaction, meta.blockNumber) || dependency?.receipt.reverted
      // A dead transaction passes this line and leaves the pool without a receipt; one that cannot
      // pay yet stays for a later block.
      if (!isDead && ((body.dependsOn && !dependency) || !this.canPay(transaction))) continue
      this.pool.delete(id)
      if (!isDead) taken.push(this.include(transaction, meta))
    }
    return taken
  }

  /**
   * Checked again after admission, as the base fee and the payer's balance may have changed while
   * the transaction waited.
   */
  private canPay({ body, payer }: PooledTransaction): boolean {
    const highest = highestPrice(body)
    if (this.forked && highest < this.baseFee) return false
    return this.state.amount(gasTokenKey(payer)) >= highest * toBigInt(body.gas)
  }

  private run(state: State, transaction: PooledTransaction, forcedRevert?: string): ClauseResult[] {
    const { body, id, origin } = transaction
    return executeClauses(state, body.clauses.map(toExecutable), {
      caller: origin,
      contracts: this.contracts,
      gas: Number(body.gas) - Transaction.intrinsicGas(body.clauses),
      newAddress: index => bytesToHex(blake2b256(id, String(index))).slice(0, 42),
      ...(forcedRevert ? { forcedRevert } : {}),
    })
  }

  private include(transaction: PooledTransaction, meta: BlockMeta): MinedTransaction {
    const { body, id, origin, payer } = transaction
    const held = highestPrice(body) * toBigInt(body.gas)
    // The highest possible fee is held back before the clauses run, and what is left of it returns
    // afterwards. With a highest price of 10 and 100 gas, 1000 is held; 60 gas at a charged price
    // of 8 costs 480, and 520 goes back.
    this.state.add(gasTokenKey(payer), -held)

    const forced = this.forcedReverts.count > 0
    if (forced) this.forcedReverts.count -= 1
    // Runs on the real state: `executeClauses` changes nothing there if a clause reverts, while
    // the fee, taken outside it, is still paid.
    const results = this.run(this.state, transaction, forced ? this.forcedReverts.reason : undefined)

    const reverted = results.some(result => result.reverted)
    const gasUsed =
      Transaction.intrinsicGas(body.clauses) + results.reduce((gas, result) => gas + result.gasUsed, 0)
    const price = chargedPrice(body, this.forked ? this.baseFee : undefined)
    const paid = price * BigInt(gasUsed)
    this.state.add(gasTokenKey(payer), held - paid)

    const outputs: OutputRecord[] = reverted
      ? []
      : results.map(({ contractAddress, events, transfers }) => ({ contractAddress, events, transfers }))
    const mined: MinedTransaction = {
      ...transaction,
      interpretations: results.map(result => result.interpretations),
      receipt: {
        type: body.maxFeePerGas === undefined ? 0 : 2,
        gasUsed,
        gasPayer: payer,
        paid: toHex(paid),
        reward: toHex(this.forked ? (price - this.baseFee) * BigInt(gasUsed) : (paid * 3n) / 10n),
        reverted,
        outputs,
        meta: { ...meta, txID: id, txOrigin: origin },
      },
    }
    this.transactions.set(id, mined)
    return mined
  }
}

const toExecutable = (clause: { to: string | null; value: string | number; data: string }) => ({
  to: clause.to?.toLowerCase() ?? null,
  value: toBigInt(clause.value),
  data: clause.data.toLowerCase(),
})
