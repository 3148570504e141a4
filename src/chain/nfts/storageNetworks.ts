/*
 * Loads NFT pictures and metadata from IPFS, Arweave and the web, and unpacks metadata held in a
 * data address. A download first goes through gatewayUrl, then fetchLimited gives its bytes.
 * Pictures come out as data addresses with their type, metadata as parsed JSON of any shape, which
 * the caller has to check. Failures are thrown, so the caller also chooses the fallback.
 */
import { ERROR_EVENTS, type ResolvedNftMedia } from '@/types'
import { fromBase64, toBase64 } from '@/utils/base64'
import { splitDataAddress } from '@/utils/dataAddress'
import { debug, error } from '@/utils/logger'
import { MediaUtils, PROJECT_HEADER } from '@/utils/MediaUtils'
import { strangersUrl } from '@/utils/strangersUrl'
import { fetchLimited } from './fetchLimited'

/**
 * Compared exactly, and only for IPFS pictures. Videos aren't in the list, so they throw and
 * resolveMedia falls back to their address.
 */
const ALLOWED_TYPES = [
  'image/jpeg',
  'image/jpg',
  'image/png',
  'image/gif',
  'image/bmp',
  'image/tiff',
  'image/webp',
  'image/svg+xml',
]

/**
 * resolveMedia accepts a cached picture only if it starts with 'data:', and useResolvedMedia
 * treats such a picture as final, so this prefix has to stay. Base64 makes the text about a third
 * longer than the bytes.
 */
const describe = (bytes: Uint8Array, mime: string): ResolvedNftMedia => ({
  image: `data:${mime};base64,${toBase64(bytes)}`,
  mime,
  mediaType: MediaUtils.resolveMediaTypeFromMimeType(mime),
})

function gatewayUrl(uri: string): string {
  const url = strangersUrl(uri)
  if (!url) throw new Error('Not an address to load')
  return url
}

async function logged<T>(work: () => Promise<T>): Promise<T> {
  try {
    // Without the await, a rejected promise would leave the function before the catch could log
    // it.
    return await work()
  } catch (cause) {
    debug(ERROR_EVENTS.NFT, String(cause))
    throw cause
  }
}

export const getNFTMediaIpfs = (uri: string): Promise<ResolvedNftMedia> =>
  logged(async () => {
    const { bytes, type } = await fetchLimited(gatewayUrl(uri), PROJECT_HEADER)
    if (!ALLOWED_TYPES.includes(type)) throw new Error(`Unsupported MIME type: ${type}`)
    return describe(bytes, type)
  })

/** What was stored there has no dependable type: its first bytes tell it. */
export const getNFTMediaArweave = (uri: string): Promise<ResolvedNftMedia> =>
  logged(async () => {
    const { bytes } = await fetchLimited(gatewayUrl(uri))
    const type = MediaUtils.resolveMimeTypeFromRawData(bytes)
    if (!type) throw new Error("Couldn't identify the MIME type of the image.")
    return describe(bytes, type)
  })

async function fetchDocument(uri: string, headers?: Record<string, string>): Promise<unknown> {
  const { bytes } = await fetchLimited(gatewayUrl(uri), headers)
  // TextDecoder replaces broken UTF-8 instead of failing, so it is JSON.parse that rejects a file
  // that isn't JSON.
  return JSON.parse(new TextDecoder().decode(bytes))
}

export const getNFTMetadataIpfs = (uri: string): Promise<unknown> => fetchDocument(uri, PROJECT_HEADER)

export const getNFTMetadataWeb = (uri: string): Promise<unknown> => fetchDocument(uri)

export async function getNFTMetadataArweave(uri: string): Promise<unknown> {
  try {
    return await fetchDocument(uri)
  } catch (cause) {
    error(ERROR_EVENTS.NFT, 'Arweave metadata not read', cause)
    throw cause
  }
}

/** Metadata that lies in the address itself: NFTs whose contract writes them wholly on the chain. */
export function readInlineMetadata(uri: string): unknown {
  const { isBase64, text = '' } = splitDataAddress(uri.trim()) ?? {}
  if (isBase64) return JSON.parse(new TextDecoder().decode(fromBase64(text)))
  // The catch serves two cases. In {"name":"50% off"} the percent sign is no valid escape, so
  // decoding throws. In {"name":"a%22b"} decoding works but puts a bare quote inside the string,
  // so parsing throws. Both are valid JSON when left as they are.
  try {
    return JSON.parse(decodeURIComponent(text))
  } catch {
    // Many contracts write the text as it is.
    return JSON.parse(text)
  }
}
