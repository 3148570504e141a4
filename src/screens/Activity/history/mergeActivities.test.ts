/*
 * Checks which entries `mergeActivities` takes from the wallet's records and from the indexer's
 * pages, and in what order. Timestamps are small numbers that can be compared at a glance, and
 * `ids` reduces a result to its ids in order.
 */
import { expect, it } from 'vitest'
import { type Activity, ActivityStatus, ActivityType } from '@/types'
import { filterValues } from './filters'
import { mergeActivities } from './mergeActivities'

const entry = (id: string, timestamp: number, more: Partial<Activity> = {}): Activity => ({
  id,
  txId: `0x${id}`,
  type: ActivityType.TRANSFER_QSK,
  timestamp,
  from: '0x1',
  ...more,
})
const { all, transfer, swap, dapps } = filterValues
const ids = (sources: Parameters<typeof mergeActivities>[0]) => mergeActivities(sources).map(({ id }) => id)

const sent = entry('sent', 90, { status: ActivityStatus.PENDING })
const old = entry('old', 10)
const certificate = entry('certificate', 80, { type: ActivityType.SIGN_CERT, txId: undefined })
const connected = entry('connected', 70, { type: ActivityType.CONNECTED_APP_TRANSACTION, txId: undefined })
/**
 * Not in order of time, so the order expected below comes from the merge itself.
 */
const local = [old, certificate, connected, sent]
const indexed = [entry('new', 75), entry('older', 50)]

it('shows the local entries of its own kinds while the indexer has told nothing', () => {
  const shown = (filter: typeof all) => ids({ filter, local, hasMore: false })
  expect(shown(all)).toEqual(['sent', 'certificate', 'connected', 'old'])
  expect(shown(transfer)).toEqual(['sent', 'old'])
  expect(shown(dapps)).toEqual(['certificate', 'connected'])
  expect(shown(swap)).toEqual([])
})

it('merges both histories on "All" alone, as far as the loaded pages reach', () => {
  // The loaded pages reach back to 50, so `old` at 10 has to wait while more can come. The
  // certificate at 80 is within reach but left out, as signatures are once the indexer has
  // answered.
  expect(ids({ filter: all, indexed, local, hasMore: true })).toEqual(['sent', 'new', 'connected', 'older'])
  expect(ids({ filter: all, indexed, local, hasMore: false })).toEqual([
    'sent',
    'new',
    'connected',
    'older',
    'old',
  ])
  // While the indexer can be reached, a filter other than "All" takes its answer as it is, without
  // the pending payment.
  expect(ids({ filter: transfer, indexed, local, hasMore: false })).toEqual(['new', 'older'])
})

it('shows a payment once, and keeps one just sent whatever the indexer answers', () => {
  // Another id but the same `txId`: entries are matched by transaction, and the indexer's one is
  // kept.
  const settled = entry('event', 91, { txId: sent.txId })
  expect(ids({ filter: all, indexed: [settled, ...indexed], local: [sent], hasMore: true })).toEqual([
    'event',
    'new',
    'older',
  ])
  expect(ids({ filter: all, indexed: [], local: [sent], hasMore: false })).toEqual(['sent'])
  // The phone's clock is slow.
  const slow = { ...sent, timestamp: 5 }
  // Both local entries, at 5 and 10, lie beyond the 50 that the pages reach. The pending one goes
  // to the top, the other waits.
  expect(ids({ filter: all, indexed, local: [slow, old], hasMore: true })).toEqual(['sent', 'new', 'older'])
  // Something arrived after it, and there is nothing else.
  expect(ids({ filter: all, indexed: [entry('in', 99)], local: [sent], hasMore: false })).toEqual([
    'in',
    'sent',
  ])
})
