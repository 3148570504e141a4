import { dehydrate, QueryClient } from '@tanstack/react-query'
import { afterEach, expect, it, vi } from 'vitest'
import { openStore } from '@/platform/keyValueStore'
import { createPersister, isStoredQuery } from './clientPersister'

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

it('stores answers once for many events, and a removal outlives a write that was under way', async () => {
  vi.useFakeTimers()
  const store = openStore('persister-test')
  const write = vi.spyOn(store, 'set')
  const client = new QueryClient()
  const persister = createPersister(store, client)
  const stop = persister.follow()
  const key = ['TOKEN_INFO', 'oskane']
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

  client.setQueryData(key, 6)
  persister.remove()
  await vi.runAllTimersAsync()
  expect(store.getAllKeys()).toEqual([])
  stop()
})
