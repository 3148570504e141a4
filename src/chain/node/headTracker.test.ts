/*
 * These tests drive newHeadTracker by hand, with a fake driver and a fake clock from setUp. A test
 * queues heads through arrive, which wakes the waiting pollHead and then lets the tracker's loop
 * settle before anything is expected. Short pauses of the tracker pass at once, while its long
 * wait for lower heads lasts until passTime ends it. Reads of the finalized block are recorded, so
 * a test can tell at which head each took place.
 */
import { expect, it } from 'vitest'
import type { NodeBlock } from '@/chainkit/nodeApi'
import type { BlockSummary } from '@/chainkit/nodeDriver'
import { devnetGenesis } from '@/constants/devnet'
import { newHeadTracker } from './headTracker'

const genesis = devnetGenesis('test')
/**
 * Makes 64 hex digits: 8 for the number, 55 zeros and one for the fork. Blocks 5 and 5 of fork 1
 * thus differ in the last digit only.
 */
const idOf = (number: number, fork = 0) => `0x${number.toString(16).padStart(8, '0')}${'0'.repeat(55)}${fork}`
const block = (number: number, fork = 0): BlockSummary => ({
  id: idOf(number, fork),
  number,
  timestamp: genesis.timestamp + 10 * number,
  parentID: idOf(number - 1),
})

/** Gives out heads one by one; the tracker's clock stands still unless it is set. */
function setUp() {
  const heads: BlockSummary[] = []
  const finalityReads: number[] = []
  let wake = () => {}
  let endLongWait = () => {}
  const clock = {
    time: 0,
    now: () => clock.time,
    // Pauses of 1000 ms return at once, so the polling loop runs on without delay. The 30,000 ms
    // wait hangs until endLongWait is called.
    wait: async (duration: number) => {
      if (duration >= 30_000) await new Promise<void>(resolve => (endLongWait = resolve))
    },
  }
  const driver = {
    genesis,
    head: block(0),
    async pollHead() {
      while (heads.length === 0) await new Promise<void>(resolve => (wake = resolve))
      return heads.shift()!
    },
    async getBlock(): Promise<NodeBlock> {
      // The tracker replaces its head only after this read, so the number recorded is that of the
      // head before.
      finalityReads.push(tracker.head.number)
      // The second read fails, to show that the tracker then keeps the finalized id it had.
      if (finalityReads.length === 2) throw new Error('offline')
      return { ...block(finalityReads.length), id: idOf(finalityReads.length) }
    },
  }
  const tracker = newHeadTracker(driver, clock)
  const arrive = async (...next: BlockSummary[]) => {
    heads.push(...next)
    wake()
    // A timer fires after the pending promise callbacks, so the tracker has dealt with all queued
    // heads by then.
    await new Promise(resolve => setTimeout(resolve))
  }
  const passTime = async () => {
    endLongWait()
    await new Promise(resolve => setTimeout(resolve))
  }
  return { tracker, arrive, finalityReads, clock, passTime }
}

it('accepts another head of the same height, not a lower one', async () => {
  const { tracker, arrive } = setUp()
  await arrive(block(5))
  const { head } = tracker
  await arrive(block(4), block(5))
  // Compares by reference: an equal block that arrives again must not replace the record.
  expect(tracker.head).toBe(head)
  await arrive(block(5, 1))
  expect(tracker.head.id).toBe(idOf(5, 1))
})

it('leaves a head that was none once the node has long told lower ones only', async () => {
  const { tracker, arrive, passTime } = setUp()
  await arrive(block(1_000_000_000), block(5), block(6))
  expect(tracker.head.number).toBe(1_000_000_000)
  const ticker = tracker.ticker()
  await passTime()
  expect((await ticker.next()).number).toBe(6)

  // Block 4 starts a new long wait, but block 7 is above 6 and is accepted, which drops it. Ending
  // that wait afterwards must not bring block 4 back.
  await arrive(block(4), block(7))
  await passTime()
  expect(tracker.head.number).toBe(7)
})

it('reads the finalized block after the first head and then every 180 blocks', async () => {
  const { tracker, arrive, finalityReads } = setUp()
  expect(tracker.finalized).toBe(genesis.id)
  await arrive(block(7), block(8))
  expect(tracker.finalized).toBe(idOf(1))
  await arrive(block(178), block(179), block(180))
  expect(tracker.finalized).toBe(idOf(1))
  await arrive(block(359))
  expect(tracker.finalized).toBe(idOf(3))
  // Block 7 causes the first read, at head 0. Block 179 causes the second at head 178, since 179 +
  // 1 is divisible by 180, and block 359 the third at head 180.
  expect(finalityReads).toEqual([0, 178, 180])
})

it('reports each head once to each ticker, and only the latest of several', async () => {
  const { tracker, arrive } = setUp()
  const ticker = tracker.ticker()
  await arrive(block(1), block(2))
  expect((await ticker.next()).number).toBe(2)
  const next = ticker.next()
  await arrive(block(3))
  expect((await next).number).toBe(3)
})

it('counts as synced while the head is less than 30 seconds old', async () => {
  const { tracker, arrive, clock } = setUp()
  await arrive(block(100))
  const headTime = tracker.head.timestamp * 1000
  clock.time = headTime + 29_999
  expect(tracker.progress).toBe(1)
  clock.time = headTime + 1_000_000
  // Block 100 is 1000 seconds after genesis and the clock another 1000 seconds later, so 1000 /
  // 2000 gives 0.5.
  expect(tracker.progress).toBe(0.5)
})
