import { ARWEAVE_GATEWAY_URL, IPFS_GATEWAY_URL, NFT_REGISTRY_URL } from '@/constants/settings'
import { URIUtils } from './URIUtils'

/** In development these run on the user's own machine. */
const OWN_SERVICES = [`${IPFS_GATEWAY_URL}/ipfs/`, `${ARWEAVE_GATEWAY_URL}/`, `${NFT_REGISTRY_URL}/`]

/** Addresses that lead to the phone itself or to its neighbours; the parser has written them in full. */
const HOME_HOSTS = [
  /^(0|10|127)\./,
  /^169\.254\./,
  /^192\.168\./,
  /^172\.(1[6-9]|2\d|3[01])\./,
  /^100\.(6[4-9]|[7-9]\d|1[01]\d|12[0-7])\./,
  // Loopback, embedded IPv4 addresses, private and link-local ranges.
  /^\[(::|f[cd]|fe[89ab])/,
  /(^|\.)(localhost|local)$/,
  // A name without a dot is one of the home network.
  /^[^.[]+$/,
]

/**
 * What to load for an address that a stranger wrote: the web, the storage networks and data in the address
 * itself. Nothing for any other scheme, nor for a host in the phone's own network.
 */
export function strangersUrl(uri: string): string | undefined {
  const text = uri.trim()
  if (text.startsWith('data:')) return text
  let url: URL
  try {
    url = new URL(URIUtils.convertUriToUrl(text))
  } catch {
    return undefined
  }
  if (url.protocol !== 'https:' && url.protocol !== 'http:') return undefined
  if (OWN_SERVICES.some(service => url.href.startsWith(service))) return url.href
  const host = url.hostname.toLowerCase().replace(/\.$/, '')
  return HOME_HOSTS.some(pattern => pattern.test(host)) ? undefined : url.href
}
