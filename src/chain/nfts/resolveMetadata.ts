/*
 * Turns the metadata address of a token into the fields that the wallet shows. The protocol of the
 * address picks the loader; documents from IPFS and Arweave go through the cache if one is given,
 * while web and inline ones are read anew each time. Whatever a loader throws ends in
 * resolveMetadata, which logs it and returns undefined.
 */
import { CACHE_ROOM } from '@/platform/cacheRoom'
import { ERROR_EVENTS, type NftMetadata } from '@/types'
import { debug, warn } from '@/utils/logger'
import { protocolOf, URIProtocol } from '@/utils/URIProtocol'
import { type Cache, keepCached, readCached } from './boundedCache'
import { readMetadata } from './readMetadata'
import {
  getNFTMetadataArweave,
  getNFTMetadataIpfs,
  getNFTMetadataWeb,
  readInlineMetadata,
} from './storageNetworks'

async function fetchStored(uri: string, fetchDocument: typeof getNFTMetadataIpfs, cache?: Cache) {
  const kept = cache && readCached(cache, uri)
  if (kept) {
    debug(ERROR_EVENTS.NFT, `Using cached metadata for ${uri}`)
    return kept
  }
  debug(ERROR_EVENTS.NFT, `Fetching metadata for ${uri}`)
  const document = await fetchDocument(uri)
  // The document is kept as it came and goes through readMetadata again on each use. The check
  // only keeps out what isn't a record, such as a list or null; an empty record passes.
  if (cache && readMetadata(document)) keepCached(cache, uri, document, CACHE_ROOM.metadata)
  return document
}

/**
 * Gives a promise or a plain value, and can throw at once for an unknown protocol. The await
 * inside the try of resolveMetadata covers all three.
 */
function findDocument(uri: string, cache?: Cache): unknown {
  const protocol = protocolOf(uri)
  switch (protocol) {
    case URIProtocol.IPFS:
      return fetchStored(uri, getNFTMetadataIpfs, cache)
    case URIProtocol.ARWEAVE:
      return fetchStored(uri, getNFTMetadataArweave, cache)
    case URIProtocol.HTTPS:
    case URIProtocol.HTTP:
      return getNFTMetadataWeb(uri)
    case URIProtocol.DATA:
      return readInlineMetadata(uri)
    default:
      throw new Error(`Unable to detect protocol ${protocol} for metadata URI ${uri}`)
  }
}

/** Never fails: nothing when there is no metadata to be had. */
export async function resolveMetadata(uri?: string, cache?: Cache): Promise<NftMetadata | undefined> {
  if (!uri) return undefined
  try {
    return readMetadata(await findDocument(uri, cache))
  } catch (cause) {
    warn(ERROR_EVENTS.NFT, `Error fetching metadata ${uri}`, cause)
    return undefined
  }
}
