/*
 * Sorts NFT media into image, video or unknown. A data URI states its own type; for other
 * addresses a HEAD request asks the server, which spares loading the body. A failed request is
 * logged and answered with the PNG type, so callers need no error handling. The part of the type
 * before the slash then decides the media type.
 */
import { NFTPlaceHolderLight } from '@/Assets/Img/NFTPlaceHolderLight'
import { NFTPlaceholderDark } from '@/Assets/Img/NFTPlaceholderDark'
import { IPFS_GATEWAY_URL } from '@/constants/settings'
import { fetchWithin } from '@/platform/fetchWithin'
import { ERROR_EVENTS, NFTMediaType } from '@/types'
import { warn } from './logger'
import { resolveMimeTypeFromRawData } from './mimeTypes'
import { strangersUrl } from './strangersUrl'

export const NFT_MIME_TYPE_HTTP_TIMEOUT = 10_000
export const PROJECT_HEADER = { 'x-project-id': 'nembra-mobile' }

const STANDARD_TYPE = 'image/png'

async function askForType(url: string): Promise<string> {
  // The project header goes along only with addresses under the gateway's `/ipfs` path; other
  // hosts don't receive it.
  const headers = url.startsWith(`${IPFS_GATEWAY_URL}/ipfs`) ? PROJECT_HEADER : undefined
  const response = await fetchWithin(NFT_MIME_TYPE_HTTP_TIMEOUT, signal =>
    fetch(url, { method: 'HEAD', signal, headers }),
  )
  // Without this, the type of an error page would be taken for that of the media.
  if (!response.ok) throw new Error(`Status ${response.status}`)
  // `||` also replaces an empty header, not just a missing one.
  return response.headers.get('content-type') || STANDARD_TYPE
}

/** Never fails: what can't be told is taken for a picture. */
async function resolveMimeTypeFromUri(uri: string): Promise<string> {
  // Ends at the comma where there are no parameters: the rest is the picture itself.
  const [, inline] = /^data:([^;,]*)/.exec(uri) ?? []
  // "data:image/png;base64,..." gives "image/png". "data:,x" gives an empty text, which is
  // returned as it is and later counts as unknown.
  if (inline !== undefined) return inline
  try {
    const url = strangersUrl(uri)
    if (!url) throw new Error('Not an address to load')
    // The `await` keeps a rejected request inside this `try`; a bare return would pass the failure
    // to the caller.
    return await askForType(url)
  } catch (cause) {
    warn(ERROR_EVENTS.NFT, `Failed to resolve mime type for ${uri}`, cause)
    return STANDARD_TYPE
  }
}

/**
 * `types` holds first parts only: "video/mp4" is looked up as "video".
 */
const isValidMimeType = (mimeType: string | undefined, types: readonly string[]): boolean =>
  mimeType !== undefined && types.includes(mimeType.split('/', 1)[0] ?? '')

/**
 * An absent type, or one such as "audio/mpeg", ends as `UNKNOWN`.
 */
function resolveMediaTypeFromMimeType(mimeType?: string): NFTMediaType {
  if (isValidMimeType(mimeType, [NFTMediaType.IMAGE])) return NFTMediaType.IMAGE
  return isValidMimeType(mimeType, [NFTMediaType.VIDEO]) ? NFTMediaType.VIDEO : NFTMediaType.UNKNOWN
}

const resolveMediaTypeFromUri = async (uri: string): Promise<NFTMediaType> =>
  resolveMediaTypeFromMimeType(await resolveMimeTypeFromUri(uri))

/** Whether it stands in for a picture that isn't known yet. */
const isDefaultImage = (image: unknown): boolean =>
  image === NFTPlaceholderDark || image === NFTPlaceHolderLight

export const MediaUtils = {
  resolveMimeTypeFromRawData,
  resolveMimeTypeFromUri,
  resolveMediaTypeFromMimeType,
  resolveMediaTypeFromUri,
  isValidMimeType,
  isDefaultImage,
}
