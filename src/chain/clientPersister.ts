import type { Query } from '@tanstack/react-query'
import type {
  PersistedClient,
  Persister,
  PersistQueryClientOptions,
} from '@tanstack/react-query-persist-client'
import { type KeyValueStore, openStore } from '@/platform/keyValueStore'
import { queryClient } from './queryClient'

const STORAGE_KEY = 'REACT_QUERY_OFFLINE_CACHE'
const WRITE_DELAY = 1000

/**
 * The stored cache is not encrypted: only what is the same for every user may be in it. The price list
 * is kept once, not for each token that the user holds.
 */
const STORED_KEYS = [
  /^\["Feature","Flags"\]$/,
  /^\["versionManifest"\]$/,
  /^\["(TOKEN_INFO|MARKET_CHART|EXCHANGE_RATE)",/,
  /^\["OskaneStats","TOKENS_INFO"\]$/,
]

export const isStoredQuery = ({ queryKey, state }: Pick<Query, 'queryKey' | 'state'>): boolean =>
  state.status === 'success' && STORED_KEYS.some(pattern => pattern.test(JSON.stringify(queryKey)))

/** Writes at most once in `delay` ms. Removing also drops the write that was still to come. */
export function createPersister(store: KeyValueStore, delay = WRITE_DELAY): Persister {
  let latest: PersistedClient | undefined
  let timer: ReturnType<typeof setTimeout> | undefined
  const write = () => {
    timer = undefined
    store.set(STORAGE_KEY, JSON.stringify(latest))
  }
  return {
    persistClient(client) {
      latest = client
      timer ??= setTimeout(write, delay)
    },
    restoreClient() {
      const text = store.getString(STORAGE_KEY)
      return text === undefined ? undefined : JSON.parse(text)
    },
    removeClient() {
      clearTimeout(timer)
      timer = undefined
      store.delete(STORAGE_KEY)
    },
  }
}

export const clientPersister = createPersister(openStore())

/** For the persisted-cache provider. Change `buster` when the form of a stored answer changes. */
export const persistOptions = {
  persister: clientPersister,
  buster: '1',
  dehydrateOptions: { shouldDehydrateQuery: isStoredQuery },
} satisfies Omit<PersistQueryClientOptions, 'queryClient'>

/** Forgets all answers, in memory and on the device, at once. */
export function forgetServerData(): void {
  queryClient.clear()
  clientPersister.removeClient()
}
