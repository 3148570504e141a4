import { z } from 'zod'
import type { GenesisBlock } from '@/types'
import {
  blockSchema,
  type ClauseOutput,
  type EventLog,
  eventLogSchema,
  type NodeBlock,
  type NodeReceipt,
  type NodeTransaction,
  nodePaths,
  outputSchema,
  receiptSchema,
  type SimulationBody,
  type TransferLog,
  transactionSchema,
  transferLogSchema,
} from './nodeApi'
import type { SimpleNet } from './simpleNet'
import { orAborted, sleep } from './wait'

export type BlockSummary = Pick<NodeBlock, 'id' | 'number' | 'timestamp' | 'parentID'>

export interface LogFilterBody<Criterion> {
  range: { unit: 'block' | 'time'; from: number; to: number }
  options: { offset: number; limit: number }
  criteriaSet: Criterion[]
  order: 'asc' | 'desc'
}

type Optional<Field extends string> = { [Name in Field]?: string }
export type EventCriterion = Optional<'address' | 'topic0' | 'topic1' | 'topic2' | 'topic3' | 'topic4'>
export type TransferCriterion = Optional<'sender' | 'recipient' | 'txOrigin'>

const HEAD_INTERVAL = 1000
const LONGEST_RETRY = 10_000
/** Blocks come every ten seconds: whoever tells of them has fallen silent after so long. */
const LONGEST_SILENCE = 15_000

/** Reads one chain through one node and knows its newest block. */
export class Driver {
  private newest: BlockSummary
  private reported: string
  private polling?: Promise<BlockSummary>
  private readonly closing = new AbortController()
  /** Ends the question or pause of the moment. */
  private round = new AbortController()
  private isHearing = false
  private isAsleep = false

  constructor(
    private readonly net: SimpleNet,
    readonly genesis: GenesisBlock,
  ) {
    const { id, number, timestamp, parentID } = genesis
    this.newest = { id, number, timestamp, parentID }
    this.reported = id
  }

  get head(): BlockSummary {
    return this.newest
  }

  /**
   * The next head that differs from the last one. An unreachable node only delays it: a caller that gave
   * up on the first lost request would never see another block. Fails once the driver is closed.
   */
  pollHead(): Promise<BlockSummary> {
    this.polling ??= this.nextHead().finally(() => {
      this.polling = undefined
    })
    return this.polling
  }

  /** Takes a block that the node told of by itself. The node isn't asked while such blocks come. */
  hear(block: BlockSummary): void {
    this.newest = block
    this.isHearing = true
    this.round.abort()
  }

  /** Asks the node at once, however little time has passed. */
  ask(): void {
    this.isHearing = false
    this.round.abort()
  }

  /** Nothing is asked while asleep; waking up asks at once. */
  sleep(isAsleep: boolean): void {
    if (isAsleep === this.isAsleep) return
    this.isAsleep = isAsleep
    this.ask()
  }

  close(): void {
    this.closing.abort()
    this.round.abort()
  }

  async getBlock(revision: string | number): Promise<NodeBlock | null> {
    return blockSchema.nullable().parse(await this.get(nodePaths.block(revision)))
  }

  async getTransaction(id: string, allowPending = false): Promise<NodeTransaction | null> {
    const query = allowPending ? { pending: 'true' } : undefined
    return transactionSchema.nullable().parse(await this.get(nodePaths.transaction(id), query))
  }

  async getReceipt(id: string): Promise<NodeReceipt | null> {
    return receiptSchema.nullable().parse(await this.get(nodePaths.receipt(id)))
  }

  async filterEventLogs(body: LogFilterBody<EventCriterion>, _cacheHints?: string[]): Promise<EventLog[]> {
    return z.array(eventLogSchema).parse(await this.post(nodePaths.eventLogs, body))
  }

  async filterTransferLogs(
    body: LogFilterBody<TransferCriterion>,
    _cacheHints?: string[],
  ): Promise<TransferLog[]> {
    return z.array(transferLogSchema).parse(await this.post(nodePaths.transferLogs, body))
  }

  /** One output for each clause that was run: the node stops at the first that reverts. */
  async explain(body: SimulationBody, revision: string, _cacheHints?: string[]): Promise<ClauseOutput[]> {
    return z.array(outputSchema).parse(await this.post(nodePaths.simulation, body, { revision }))
  }

  private get(path: string, query?: Record<string, string>, signal = this.closing.signal): Promise<unknown> {
    return this.net.http('GET', path, { query, signal })
  }

  private post(path: string, body: unknown, query?: Record<string, string>): Promise<unknown> {
    return this.net.http('POST', path, { body, query, signal: this.closing.signal })
  }

  private async nextHead(): Promise<BlockSummary> {
    let pause = HEAD_INTERVAL
    while (!this.closing.signal.aborted) {
      if (this.newest.id !== this.reported) {
        this.reported = this.newest.id
        return this.newest
      }
      this.round = new AbortController()
      const { signal } = this.round
      if (this.isAsleep) {
        await new Promise(resolve => signal.addEventListener('abort', resolve))
      } else if (this.isHearing) {
        await sleep(LONGEST_SILENCE, signal)
        if (!signal.aborted) this.isHearing = false
      } else {
        const best = await this.askForBest(signal)
        if (signal.aborted) continue
        this.newest = best ?? this.newest
        if (this.newest.id === this.reported) await sleep(pause, signal)
        pause = best ? HEAD_INTERVAL : Math.min(pause * 2, LONGEST_RETRY)
      }
    }
    throw new Error('The driver is closed')
  }

  private async askForBest(signal: AbortSignal): Promise<BlockSummary | null> {
    try {
      const answer = await orAborted(this.get(nodePaths.block('best'), undefined, signal), signal)
      return blockSchema.nullable().parse(answer)
    } catch {
      return null
    }
  }
}
