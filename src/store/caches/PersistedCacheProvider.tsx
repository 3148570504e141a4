import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react'
import { CACHE_NFT_MEDIA_KEY, CACHE_NFT_METADATA_KEY, isCacheEmpty, openCache } from './openCache'
import type { SecurePersistedCache } from './SecurePersistedCache'

interface Caches {
  metadataCache: SecurePersistedCache
  mediaCache: SecurePersistedCache
}

/** The caches are absent only where they are still empty, for a moment after the start. */
interface PersistedCaches extends Partial<Caches> {
  /** Opens both caches again, after a reset under new keys. */
  initAllCaches: () => Promise<void>
  /** Empties both caches; they need to be opened again afterwards. */
  resetAllCaches: () => void
}

const PersistedCacheContext = createContext<PersistedCaches | undefined>(undefined)

const areEmpty = () => isCacheEmpty(CACHE_NFT_METADATA_KEY) && isCacheEmpty(CACHE_NFT_MEDIA_KEY)

/** Draws its children once the caches of NFT data are open, if they hold anything. */
export function PersistedCacheProvider({ children }: { children: ReactNode }) {
  const [caches, setCaches] = useState<Caches>()
  const [isWaiting] = useState(() => !areEmpty())

  const initAllCaches = useCallback(async () => {
    const [metadataCache, mediaCache] = await Promise.all([
      openCache(CACHE_NFT_METADATA_KEY),
      openCache(CACHE_NFT_MEDIA_KEY),
    ])
    setCaches({ metadataCache, mediaCache })
  }, [])

  // An ordinary effect would first let an empty screen be painted.
  useLayoutEffect(() => {
    initAllCaches()
  }, [initAllCaches])

  // Whoever still waits for an answer holds them: nothing is written once the wallet is locked.
  useEffect(
    () => () => {
      caches?.metadataCache.lock()
      caches?.mediaCache.lock()
    },
    [caches],
  )

  const value = useMemo(
    () => ({
      ...caches,
      initAllCaches,
      resetAllCaches: () => {
        caches?.metadataCache.reset()
        caches?.mediaCache.reset()
      },
    }),
    [caches, initAllCaches],
  )
  if (isWaiting && !caches) return null
  return <PersistedCacheContext.Provider value={value}>{children}</PersistedCacheContext.Provider>
}

export function usePersistedCache(): PersistedCaches {
  const caches = useContext(PersistedCacheContext)
  if (!caches) throw new Error('usePersistedCache must be used within a PersistedCacheProvider')
  return caches
}
