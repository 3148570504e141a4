/*
 * Checks which answers reach the device, when they are written and how they come back. Where
 * something is stored, follow() arms the delayed write, fake timers run it, and a second
 * QueryClient restoring from the same store plays the next start.
 */
import { dehydrate, QueryClient } from '@tanstack/react-query'
import { afterEach, expect, it, vi } from 'vitest'
import { openStore } from '@/platform/keyValueStore'
import { createPersister, distrustFuture, isStoredQuery } from './clientPersister'

// The last test leaves its fake timers on, and a failing one might too.
afterEach(() => vi.useRealTimers())

it('stores what is the same for all users, and nothing that tells of this one', () => {
  const client = new QueryClient()
  const address = `0x${'a'.repeat(40)}`
  const shared = [
    ['Feature', 'Flags'],
    ['versionManifest'],
    ['TOKEN_INFO', 'oskane'],
    ['MARKET_CHART', 'oskane', 'USD', 180],
    ['EXCHANGE_RATE', 'oskane', 'USD'],
    ['OskaneStats', 'TOKENS_INFO'],
  ]
  // The first key begins like a stored one, but that pattern is anchored at its end, so a further
  // element rules it out.
  const personal = [
    ['OskaneStats', 'TOKENS_INFO', 'rare'],
    ['qns_names', '0x00'],
    ['TransactionReceipt', '0x00'],
    ['history', address],
  ]
  for (const key of [...shared, ...personal]) client.setQueryData(key, 1)
  const stored = dehydrate(client, { shouldDehydrateQuery: isStoredQuery })
  expect(stored.queries.map(({ queryKey }) => queryKey)).toEqual(shared)
})

it('keeps what is known after a failed refresh, and takes what is dated in the future for old', async () => {
  const store = openStore('persister-future')
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, staleTime: 60_000 } } })
  // One day ahead, in milliseconds.
  const ahead = Date.now() + 86_400_000
  const [info, prices] = [
    ['TOKEN_INFO', 'oskane'],
    ['OskaneStats', 'TOKENS_INFO'],
  ] as const
  client.setQueryData(info, 'old', { updatedAt: ahead })
  client.setQueryData(prices, 'known')
  // A staleTime of 0 forces a request although the data is fresh. Its failure leaves the query in
  // error with 'known' still in it.
  await client
    .fetchQuery({ queryKey: prices, queryFn: () => Promise.reject(new Error()), staleTime: 0 })
    .catch(() => {})
  vi.useFakeTimers()
  const persister = createPersister(store, client)
  const stop = persister.follow()
  // follow() hears only what changes after it was called. This one change arms the write, which
  // then stores the earlier answers as well.
  client.setQueryData(['versionManifest'], 1)
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  stop()

  const next = new QueryClient({ defaultOptions: { queries: { staleTime: 60_000 } } })
  await createPersister(store, next).restore()
  expect([next.getQueryData(info), next.getQueryState(prices)]).toMatchObject([
    'old',
    { data: 'known', status: 'success' },
  ])
  // Restoring has dated the answer back to 1, far beyond the 60 seconds of staleTime. With its
  // future date it would count as fresh, and 'old' would be returned.
  expect(await next.fetchQuery({ queryKey: info, queryFn: () => 'new' })).toBe('new')

  // The clock is set right while the app runs.
  next.setQueryData(info, 'old', { updatedAt: ahead })
  distrustFuture(next)
  expect(await next.fetchQuery({ queryKey: info, queryFn: () => 'new' })).toBe('new')
})

it('stores answers once for many events, and a removal outlives a write that was under way', async () => {
  vi.useFakeTimers()
  const store = openStore('persister-test')
  const write = vi.spyOn(store, 'set')
  const client = new QueryClient()
  const persister = createPersister(store, client)
  const stop = persister.follow()
  const key = ['TOKEN_INFO', 'oskane']
  // The first event arms the timer and the other four find it armed, so one write stores the last
  // value, 4.
  for (let i = 0; i < 5; i++) client.setQueryData(key, i)
  client.setQueryData(['history', '0x1'], 1)
  await vi.runAllTimersAsync()
  expect(write).toHaveBeenCalledTimes(1)

  const next = new QueryClient()
  await createPersister(store, next).restore()
  expect(
    next
      .getQueryCache()
      .getAll()
      .map(({ state }) => state.data),
  ).toEqual([4])

  // Arms a new write, which remove() must cancel: run later, it would put the answer back into the
  // emptied store.
  client.setQueryData(key, 6)
  persister.remove()
  await vi.runAllTimersAsync()
  expect(store.getAllKeys()).toEqual([])
  stop()
})
