import type { BlockSummary, Driver } from '@/chainkit/nodeDriver'
import { type Clock, systemClock } from '../clock'

const UNCHANGED_PAUSE = 1000
const FINALITY_INTERVAL = 180
const SYNCED_AGE = 30_000
/** A node that has told nothing but lower heads for so long is right: the highest one was a mistake. */
const LOWER_TIME = 30_000

export interface Ticker {
  /** The next head that this ticker has not reported yet. */
  next(): Promise<BlockSummary>
}

export type HeadTracker = ReturnType<typeof newHeadTracker>

/** Follows the head until the driver is closed. Nobody who waits then is woken: ask `ended`. */
export function newHeadTracker(
  driver: Pick<Driver, 'genesis' | 'head' | 'pollHead' | 'getBlock'>,
  clock: Clock = systemClock,
) {
  const { genesis } = driver
  let head: BlockSummary = { ...driver.head }
  let finalized = genesis.id
  let waiters: ((head: BlockSummary) => void)[] = []

  async function accept(next: BlockSummary): Promise<void> {
    if (head.number === 0 || (next.number + 1) % FINALITY_INTERVAL === 0) {
      const block = await driver.getBlock('finalized').catch(() => null)
      finalized = block?.id ?? finalized
    }
    head = { ...next }
    const woken = waiters
    waiters = []
    for (const wake of woken) wake(head)
  }

  async function follow(): Promise<void> {
    let polling: Promise<BlockSummary> | undefined
    let lower: { newest: BlockSummary; isTimeUp: Promise<undefined> } | undefined
    for (;;) {
      polling ??= driver.pollHead()
      let next: BlockSummary | undefined
      try {
        // Not the next head alone: there may be no further block.
        next = await (lower ? Promise.race([polling, lower.isTimeUp]) : polling)
      } catch {
        return
      }
      if (next) polling = undefined
      if (next && next.number < head.number) {
        lower = { newest: next, isTimeUp: lower?.isTimeUp ?? clock.wait(LOWER_TIME).then(() => undefined) }
        await clock.wait(UNCHANGED_PAUSE)
        continue
      }
      const found = next ?? lower?.newest
      lower = undefined
      if (!found || found.id === head.id) await clock.wait(UNCHANGED_PAUSE)
      else await accept(found)
    }
  }

  const ended = follow()

  return {
    ended,
    /** The same record until another head is accepted. */
    get head(): BlockSummary {
      return head
    },
    get finalized(): string {
      return finalized
    },
    /** 1 when synced, NaN when it can't be told. */
    get progress(): number {
      const now = clock.now()
      const headTime = head.timestamp * 1000
      if (now - headTime < SYNCED_AGE) return 1
      const genesisTime = genesis.timestamp * 1000
      const progress = (headTime - genesisTime) / (now - genesisTime)
      return progress < 0 ? Number.NaN : progress
    },
    ticker(): Ticker {
      let reported = head.id
      return {
        async next() {
          const next =
            head.id === reported ? await new Promise<BlockSummary>(resolve => waiters.push(resolve)) : head
          reported = next.id
          return { ...next }
        },
      }
    },
  }
}
