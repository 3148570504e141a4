import { z } from 'zod'
import { CACHE_ROOM } from '@/platform/cacheRoom'
import { ERROR_EVENTS, NFTMediaType, type ResolvedNftMedia } from '@/types'
import { debug, warn } from '@/utils/logger'
import { MediaUtils } from '@/utils/MediaUtils'
import { strangersUrl } from '@/utils/strangersUrl'
import { protocolOf, URIProtocol } from '@/utils/URIProtocol'
import { type Cache, keepCached, readCached } from './boundedCache'
import { getNFTMediaArweave, getNFTMediaIpfs } from './storageNetworks'

const mediaSchema = z.object({
  image: z.string().startsWith('data:'),
  mime: z.string(),
  mediaType: z.enum(NFTMediaType),
})

const fetchers: Record<string, typeof getNFTMediaIpfs> = {
  [URIProtocol.IPFS]: getNFTMediaIpfs,
  [URIProtocol.ARWEAVE]: getNFTMediaArweave,
}

/** The address as a view can load it by itself, with the type that its server names. */
async function typed(uri: string): Promise<ResolvedNftMedia> {
  const image = strangersUrl(uri)
  if (!image) return { image: '', mime: 'image/png', mediaType: NFTMediaType.IMAGE }
  const mime = await MediaUtils.resolveMimeTypeFromUri(image)
  return { image, mime, mediaType: MediaUtils.resolveMediaTypeFromMimeType(mime) }
}

/** Never fails. Files of the storage networks are downloaded once; others are loaded by whatever shows them. */
export async function resolveMedia(uri: string, cache?: Cache): Promise<ResolvedNftMedia> {
  const protocol = protocolOf(uri)
  const fetchFile = fetchers[protocol]
  if (!fetchFile) {
    if (!Object.values<string>(URIProtocol).includes(protocol)) {
      warn(ERROR_EVENTS.NFT, `Unable to detect protocol ${protocol} for image URI ${uri}`)
    }
    return typed(uri)
  }
  try {
    const { data: kept } = mediaSchema.safeParse(cache && readCached(cache, uri))
    if (kept) {
      debug(ERROR_EVENTS.NFT, `Using cached media for ${uri}`)
      return kept
    }
    debug(ERROR_EVENTS.NFT, `Fetching media for ${uri}`)
    const media = await fetchFile(uri)
    if (cache) keepCached(cache, uri, media, CACHE_ROOM.media)
    return media
  } catch (cause) {
    // Videos and large pictures end here: they are loaded from the gateway each time.
    warn(ERROR_EVENTS.NFT, `Error fetching image ${uri}`, cause)
    return typed(uri)
  }
}
