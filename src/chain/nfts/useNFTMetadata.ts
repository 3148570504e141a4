/*
 * Ties resolveMetadata to the persisted metadata cache, in a callback that stays the same until
 * that cache changes.
 */
import { useCallback } from 'react'
import { usePersistedCache } from '@/store/caches/PersistedCacheProvider'
import { resolveMetadata } from './resolveMetadata'

export function useNFTMetadata() {
  const { metadataCache } = usePersistedCache()
  return useCallback((uri?: string) => resolveMetadata(uri, metadataCache), [metadataCache])
}
