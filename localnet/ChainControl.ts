import type { Chain } from './chain/Chain'
import { BASE_GAS_PRICE, STANDARD_PRIORITY_FEE } from './chain/fees'
import type { History, HistoryEvent } from './chain/History'
import { Stranger } from './chain/Stranger'
import { fund, standardGrant, type World } from './chain/world'
import { assignName } from './contracts/names'
import type { Beats } from './services/beats'
import type { Delegator, DelegatorMode } from './services/delegator'

/** What tests may do to one chain and its services. */
export class ChainControl {
  /** Whether blocks come by themselves. */
  autoMining = true
  private readonly stopped = new Set<string>()
  private readonly stranger: Stranger
  private readonly chain: Chain

  constructor(
    private readonly world: World,
    private readonly history: History,
    private readonly beats: Beats,
    private readonly delegator: Delegator,
  ) {
    this.chain = world.chain
    this.stranger = new Stranger(world)
  }

  mine(count = 1): number {
    for (let i = 0; i < count; i++) this.chain.mine()
    return this.chain.head.number
  }

  /** While off, sent transactions stay pending though blocks go on. */
  takeTransactions(on: boolean): void {
    this.chain.takesTransactions = on
  }

  /** Amounts in base units by symbol; without any, a generous amount of everything. */
  fund(address: string, amounts?: Record<string, bigint>): void {
    fund(this.world, address, amounts)
  }

  /** As from a faucet: a transaction in a block of its own, which the wallet hears of. */
  grant(address: string, amounts: Record<string, bigint> = standardGrant(this.world)): void {
    const { chain } = this.world
    // Told to leave or to revert what is sent, the chain would do that to its own gift.
    if (!chain.takesTransactions || chain.forcedReverts.count > 0) {
      this.fund(address, amounts)
      return
    }
    this.stranger.sendAll(address, amounts)
    chain.mine()
  }

  /** A transfer from outside, in a transaction of its own. */
  sendTo(address: string, symbol = 'QSK', amount = 10n ** 18n): string {
    return this.stranger.send(address, symbol, amount)
  }

  setFork(on: boolean): void {
    this.chain.forked = on
  }

  /** From the next block on; growth is in percent for each block. */
  setFees(fees: {
    baseFee?: bigint | undefined
    growth?: number | undefined
    priorityFee?: bigint | undefined
  }): void {
    if (fees.baseFee !== undefined) this.chain.baseFee = fees.baseFee
    if (fees.growth !== undefined) this.chain.baseFeeGrowth = fees.growth
    if (fees.priorityFee !== undefined) this.chain.priorityFee = fees.priorityFee
  }

  /** The next transactions are mined, but revert. */
  revertNext(count = 1, reason = 'told to revert'): void {
    this.chain.forcedReverts = { count, reason }
  }

  /** The node address numbered 1 to 4 acts like a machine that is down. */
  setNode(node: number, running: boolean): void {
    if (running) {
      this.stopped.delete(String(node))
      return
    }
    this.stopped.add(String(node))
    this.beats.drop(String(node))
  }

  isNodeStopped = (node: string): boolean => this.stopped.has(node)

  silenceBeats(on: boolean): void {
    this.beats.silent = on
  }

  /** Ends a silence too, with no block between: one heard on the old socket would hide those before it. */
  dropSockets(): void {
    this.beats.drop()
    this.beats.silent = false
  }

  setDelegator(mode: DelegatorMode): void {
    this.delegator.mode = mode
  }

  setName(name: string, address: string): void {
    assignName(this.chain.state, name, address)
  }

  /** An entry of the indexer's history without a transaction: a vote, a stake, a swap. */
  addHistory(event: Partial<HistoryEvent> & Pick<HistoryEvent, 'eventName'>): HistoryEvent {
    return this.history.append(this.chain.head, event)
  }

  /** Everything behaves again; blocks, balances and the fork stay. */
  reset(): void {
    this.autoMining = true
    this.stopped.clear()
    this.beats.silent = false
    this.delegator.mode = 'honest'
    this.chain.takesTransactions = true
    this.chain.forcedReverts = { count: 0, reason: '' }
    this.setFees({ baseFee: BASE_GAS_PRICE, growth: 0, priorityFee: STANDARD_PRIORITY_FEE })
  }
}
