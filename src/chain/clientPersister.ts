import type { Query, QueryClient } from '@tanstack/react-query'
import {
  type PersistedClient,
  type PersistQueryClientOptions,
  persistQueryClientRestore,
  persistQueryClientSave,
} from '@tanstack/react-query-persist-client'
import { type KeyValueStore, openStore } from '@/platform/keyValueStore'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { queryClient } from './queryClient'

const STORAGE_KEY = 'REACT_QUERY_OFFLINE_CACHE'
const WRITE_DELAY = 1000
const MAX_AGE = 86_400_000
/** Changed whenever the form of a stored answer changes. */
const BUSTER = '1'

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

/** A query's hash is the text of its key. */
const isStoredHash = (hash: string) => STORED_KEYS.some(pattern => pattern.test(hash))

/** Also after a refresh that failed: the next start shows what is known. */
export const isStoredQuery = ({ queryHash, state }: Pick<Query, 'queryHash' | 'state'>): boolean =>
  state.data !== undefined && isStoredHash(queryHash)

/**
 * An answer that a clock which was ahead has dated in the future would never grow old: it counts as the oldest. 0
 * would say that there is none.
 */
function asRestored(stored: PersistedClient): PersistedClient {
  const queries = stored.clientState.queries.map(query => {
    const { dataUpdatedAt } = query.state
    const state = {
      ...query.state,
      dataUpdatedAt: dataUpdatedAt > Date.now() ? 1 : dataUpdatedAt,
      status: 'success' as const,
      error: null,
    }
    return { ...query, state }
  })
  return { ...stored, clientState: { ...stored.clientState, queries } }
}

/** The same for answers in memory, after the clock was set right. */
export function distrustFuture(client: QueryClient): void {
  for (const query of client.getQueryCache().getAll()) {
    if (query.state.dataUpdatedAt > Date.now()) query.invalidate()
  }
}

/**
 * Stores the answers at most once in `delay` ms, and looks them through only then: a list that scrolls
 * brings about hundreds of events a second, and hardly any of them is about a stored answer.
 */
export function createPersister(store: KeyValueStore, client: QueryClient, delay = WRITE_DELAY) {
  let timer: ReturnType<typeof setTimeout> | undefined
  const options = {
    queryClient: client,
    buster: BUSTER,
    persister: {
      persistClient: (state: PersistedClient) => store.set(STORAGE_KEY, JSON.stringify(state)),
      restoreClient() {
        const text = store.getString(STORAGE_KEY)
        return text === undefined ? undefined : asRestored(JSON.parse(text))
      },
      removeClient: () => store.delete(STORAGE_KEY),
    },
    // They wait for whoever needs them behind the lock screen.
    hydrateOptions: { defaultOptions: { queries: { gcTime: MAX_AGE } } },
    maxAge: MAX_AGE,
    dehydrateOptions: { shouldDehydrateQuery: isStoredQuery, shouldDehydrateMutation: () => false },
  } satisfies PersistQueryClientOptions
  const write = () => {
    timer = undefined
    persistQueryClientSave(options).catch(cause => warn(ERROR_EVENTS.APP, 'Server data not kept', cause))
  }
  return {
    isEmpty: () => !store.contains(STORAGE_KEY),
    restore: () => persistQueryClientRestore(options),
    /** Gives what ends it. */
    follow: () =>
      client.getQueryCache().subscribe(event => {
        const isChange =
          event.type === 'removed' || (event.type === 'updated' && event.action.type === 'success')
        if (isChange && isStoredHash(event.query.queryHash)) timer ??= setTimeout(write, delay)
      }),
    /** Drops also what was still to be written. */
    remove() {
      clearTimeout(timer)
      timer = undefined
      store.delete(STORAGE_KEY)
    },
  }
}

export const clientPersister = createPersister(openStore(), queryClient)

/** Forgets all answers, in memory and on the device, at once. */
export function forgetServerData(): void {
  queryClient.clear()
  clientPersister.remove()
}
