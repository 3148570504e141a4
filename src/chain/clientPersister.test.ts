import { dehydrate, QueryClient } from '@tanstack/react-query'
import { afterEach, expect, it, vi } from 'vitest'
import { openStore } from '@/platform/keyValueStore'
import { createPersister, persistOptions } from './clientPersister'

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
  const stored = dehydrate(client, persistOptions.dehydrateOptions)
  expect(stored.queries.map(({ queryKey }) => queryKey)).toEqual(shared)
})

it('gives back the latest state, and a removal outlives a write that was under way', () => {
  vi.useFakeTimers()
  const store = openStore('persister-test')
  const persister = createPersister(store)
  const state = (timestamp: number) => ({
    timestamp,
    buster: '',
    clientState: { queries: [], mutations: [] },
  })
  expect(persister.restoreClient()).toBeUndefined()
  persister.persistClient(state(1))
  persister.persistClient(state(2))
  vi.runAllTimers()
  expect(persister.restoreClient()).toEqual(state(2))
  persister.persistClient(state(3))
  persister.removeClient()
  vi.runAllTimers()
  expect(persister.restoreClient()).toBeUndefined()
})
