import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react'
import { CACHE_NFT_MEDIA_KEY, CACHE_NFT_METADATA_KEY, openCache } from './openCache'
import type { SecurePersistedCache } from './SecurePersistedCache'

interface Caches {
  metadataCache: SecurePersistedCache
  mediaCache: SecurePersistedCache
}

interface PersistedCaches extends Caches {
  /** Opens both caches again, after a reset under new keys. */
  initAllCaches: () => Promise<void>
  /** Empties both caches; they need to be opened again afterwards. */
  resetAllCaches: () => void
}

const PersistedCacheContext = createContext<PersistedCaches | undefined>(undefined)

/** Draws its children once the caches of NFT data are open. */
export function PersistedCacheProvider({ children }: { children: ReactNode }) {
  const [caches, setCaches] = useState<Caches>()

  const initAllCaches = useCallback(async () => {
    const metadataCache = await openCache(CACHE_NFT_METADATA_KEY)
    setCaches({ metadataCache, mediaCache: await openCache(CACHE_NFT_MEDIA_KEY) })
  }, [])

  useEffect(() => {
    initAllCaches()
  }, [initAllCaches])

  const value = useMemo(
    () =>
      caches && {
        ...caches,
        initAllCaches,
        resetAllCaches: () => {
          caches.metadataCache.reset()
          caches.mediaCache.reset()
        },
      },
    [caches, initAllCaches],
  )
  return value && <PersistedCacheContext.Provider value={value}>{children}</PersistedCacheContext.Provider>
}

export function usePersistedCache(): PersistedCaches {
  const caches = useContext(PersistedCacheContext)
  if (!caches) throw new Error('usePersistedCache must be used within a PersistedCacheProvider')
  return caches
}
