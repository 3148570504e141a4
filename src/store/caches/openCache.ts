import { openStore } from '@/platform/keyValueStore'
import { secureStore } from '@/platform/secureStore'
import { ERROR_EVENTS } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { error } from '@/utils/logger'
import { SecurePersistedCache } from './SecurePersistedCache'

export const CACHE_NFT_METADATA_KEY = 'Nembra_Cache_NFT_Metadata_key'
export const CACHE_NFT_MEDIA_KEY = 'Nembra_Cache_NFT_Media_key'
export const CACHE_THEME_KEY = 'Nembra_Cache_Theme_key'

const KEY_BYTES = 64

const running = new Map<string, Promise<string>>()
const early = new Map<string, Promise<string>>()

/** Looks for the keys before anyone asks: the first who does has them at once. */
export function prepareKeys(cacheIds: string[]): void {
  for (const cacheId of cacheIds) early.set(cacheId, initEncryption(cacheId))
}

/** Then there is nothing to wait for: what the cache will hold is still to come. */
export const isCacheEmpty = (cacheId: string): boolean => openStore(cacheId).getAllKeys().length === 0

/** The cache's key, made on first use. Calls that come together get one key. */
export function initEncryption(cacheId: string): Promise<string> {
  const prepared = early.get(cacheId)
  if (prepared) {
    early.delete(cacheId)
    return prepared
  }
  const key = running.get(cacheId) ?? findOrMakeKey(cacheId).finally(() => running.delete(cacheId))
  running.set(cacheId, key)
  return key
}

async function findOrMakeKey(cacheId: string): Promise<string> {
  try {
    const stored = await secureStore.get(cacheId)
    if (stored) return stored
  } catch (cause) {
    error(ERROR_EVENTS.ENCRYPTION, `The key of ${cacheId} can't be read`, cause)
  }
  const key = HexUtils.generateRandom(KEY_BYTES)
  try {
    // What an earlier key encrypted is lost. A cache can be filled again: the app must not wait for it.
    openStore(cacheId).clearAll()
    await secureStore.set(cacheId, key)
  } catch (cause) {
    error(ERROR_EVENTS.ENCRYPTION, `The key of ${cacheId} can't be stored`, cause)
  }
  return key
}

export async function openCache(cacheId: string): Promise<SecurePersistedCache> {
  return new SecurePersistedCache(cacheId, await initEncryption(cacheId))
}
