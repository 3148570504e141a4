/*
 * Checks the choice of trending and new dApps on hand-made data, then the contract reads against a
 * local network. The hooks at file level start that network once before the first test and stop it
 * after the last. The final test follows the same chain as the app does: round id, then apps, then
 * shares.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { MorvekClient } from '@/chainkit/client'
import type { DiscoveryDApp } from '@/types'
import { startLocalnet } from '../../../localnet/startLocalnet'
import { getCurrentAllocationsRoundId, getRoundXApps, getXAppsShares } from './allocationRounds'
import { newDapps, trendingDapps } from './chooseDapps'
import type { MossbayDaoDApp } from './mossbayDapps'

/**
 * One id serves as name and as `mossbayDaoId`, so the joined names show which apps were matched
 * and in what order.
 */
const catalogue = (...ids: string[]): DiscoveryDApp[] =>
  ids.map(id => ({ name: id, href: `https://${id}.example`, desc: '', createAt: 0, mossbayDaoId: id }))
const names = (dapps: DiscoveryDApp[]) => dapps.map(({ name }) => name).join(' ')

test('trending dApps go by both shares together; equal ones keep the order of the round', () => {
  const shares = [
    { app: 'a', share: 10, unallocatedShare: 0 },
    { app: 'unlisted', share: 50, unallocatedShare: 0 },
    { app: 'b', share: 4, unallocatedShare: 6 },
    { app: 'c', share: 9, unallocatedShare: 3 },
    { app: 'D', share: 30, unallocatedShare: 0 },
  ]
  // The sums are c 12, a 10 and b 10. The tie goes to a because the shares list it first, although
  // the catalogue starts with b. "unlisted" has no entry in the catalogue, and "D" does not match
  // "d" because ids are compared exactly.
  expect(names(trendingDapps(catalogue('b', 'a', 'c', 'd', 'elsewhere'), shares))).toBe('c a b')
})

test('new dApps are at most three months old; when there are none, the latest ones stand in', () => {
  // Three months before 31 May would be 31 February, which dayjs clamps to 28 February at the same
  // hour. `justOut` lies exactly on that threshold and is left out, as the comparison is strict;
  // `justIn` is one second later and stays.
  const now = new Date('2026-05-31T12:00:00').getTime()
  const app = (id: string, createdAt: string) =>
    ({ id, createdAtTimestamp: String(new Date(createdAt).getTime() / 1000) }) as MossbayDaoDApp
  const old = app('old', '2025-01-01T00:00:00')
  const justOut = app('out', '2026-02-28T12:00:00')
  const justIn = app('in', '2026-02-28T12:00:01')
  const latest = app('latest', '2026-05-01T00:00:00')
  const featured = catalogue('old', 'in', 'latest', 'out')
  expect(names(newDapps(featured, [old, justOut, justIn, latest], now))).toBe('latest in')
  // Neither app is recent, so both come back, the later one first.
  expect(names(newDapps(featured, [old, justOut], now))).toBe('out old')

  // Sixteen apps exceed both limits: 15 when they are recent, 10 when older ones stand in.
  const many = Array.from({ length: 16 }, (_, index) => `n${index}`)
  const made = (year: string) =>
    many.map((id, index) => app(id, `${year}-05-${String(index + 1).padStart(2, '0')}T00:00:00`))
  expect(newDapps(catalogue(...many), made('2026'), now)).toHaveLength(15)
  expect(newDapps(catalogue(...many), made('2020'), now)).toHaveLength(10)
})

let localnet: Awaited<ReturnType<typeof startLocalnet>>
beforeAll(async () => {
  localnet = await startLocalnet({ port: 0, blockTime: 0 })
})
afterAll(() => localnet.stop())

test('the current round gives its apps and their shares', async () => {
  const client = MorvekClient.at(localnet.services.nodes.main[0]!)
  const roundId = await getCurrentAllocationsRoundId(client)
  const apps = await getRoundXApps(client, roundId)
  // The contract gives the timestamp as a bigint; the schema turns it into decimal text.
  expect(apps[0]).toMatchObject({ name: 'Green Commute', createdAtTimestamp: expect.stringMatching(/^\d+$/) })
  const ids = apps.map(({ id }) => id)
  const shares = await getXAppsShares(client, ids, roundId)
  expect(shares.map(({ app }) => app)).toEqual(ids)
  expect(shares.reduce((sum, { share, unallocatedShare }) => sum + share + unallocatedShare, 0)).toBe(100)
})
