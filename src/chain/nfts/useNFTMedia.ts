import { useQuery } from '@tanstack/react-query'
import { useCallback } from 'react'
import { usePersistedCache } from '@/store/caches/PersistedCacheProvider'
import type { ResolvedNftMedia } from '@/types'
import { resolveMedia } from './resolveMedia'

/** Long enough for a row to come back into view; pictures take much memory. */
const KEPT_IN_MEMORY = 30_000

export function useNFTMedia() {
  const { mediaCache } = usePersistedCache()
  return useCallback((uri: string) => resolveMedia(uri, mediaCache), [mediaCache])
}

/** The media of an address; none while it is looked for, or for an empty address. */
export function useResolvedMedia(uri: string): ResolvedNftMedia | undefined {
  const fetchMedia = useNFTMedia()
  const { data } = useQuery({
    queryKey: ['nftMedia', uri],
    queryFn: () => fetchMedia(uri),
    enabled: uri !== '',
    gcTime: KEPT_IN_MEMORY,
    // A file that was read never changes; an address was perhaps all that could be had for the moment.
    staleTime: ({ state }) => (state.data?.image.startsWith('data:') ? Number.POSITIVE_INFINITY : 30_000),
  })
  return uri === '' ? undefined : data
}
