import { ARWEAVE_GATEWAY_URL, IPFS_GATEWAY_URL } from '@/constants/settings'
import { withoutLogin } from '@/platform/webAddress'

const BEAT_PATH = '/subscriptions/beat2'
const LOCAL_HOST = /^localhost([:/?#]|$)/i
/** Pages and services of a developer's own machine. */
const IS_LOCAL = /(^|\.)localhost$|^127\.0\.0\.1$/
const HAS_SCHEME = /^[a-z][a-z\d+.-]*:\/\//i

function parse(text: string): URL | undefined {
  try {
    return new URL(text.trim())
  } catch {
    return undefined
  }
}

const isWeb = (url: URL): boolean => url.protocol === 'https:' || url.protocol === 'http:'

const isValid = (text: string): boolean => parse(text) !== undefined

const isHttps = (text: string): boolean => parse(text)?.protocol === 'https:'

/** Nodes are asked over an encrypted connection, unless they run on this machine. */
function isAllowed(text: string): boolean {
  const url = parse(text)
  return url?.protocol === 'https:' || (url?.protocol === 'http:' && url.hostname === 'localhost')
}

/** The canonical text without a final slash, so that a path can follow. */
const clean = (url: string): string => (parse(url)?.href ?? url.trim()).replace(/\/+$/, '')

/** The same address, apart from a final slash and the letter case of scheme and host. */
const compareURLs = (a: string, b: string): boolean => clean(a) === clean(b)

/** The address to open for what a person typed. Phones open those of other machines over an encrypted connection only. */
function parseUrlSafe(text: string): string | undefined {
  const typed = text.trim()
  const scheme = LOCAL_HOST.test(typed) ? 'http://' : 'https://'
  const url = parse(HAS_SCHEME.test(typed) ? typed : scheme + typed)
  if (!url || !isWeb(url)) return undefined
  if (!IS_LOCAL.test(url.hostname)) url.protocol = 'https:'
  return url.hostname === 'localhost' || /[^.]\.[^.]/.test(url.hostname) ? withoutLogin(url.href) : undefined
}

function parseUrl(text: string): string {
  const url = parseUrlSafe(text)
  if (url === undefined) throw new Error('Invalid URL')
  return url
}

const isValidBrowserUrl = async (text: string): Promise<boolean> => parseUrlSafe(text) !== undefined

/** Scheme and host, with the port where one is given. */
const getBaseURL = (url: string): string => parse(url)?.origin ?? url.trim()

/** The page address of a deep link: still encoded, or decoded already by whoever took the link apart. */
function decodeUrl_HACK(text: string): string {
  if (HAS_SCHEME.test(text)) return text
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** Turns storage addresses into ones of their gateways; any other text stays as it is. */
function convertUriToUrl(uri: string): string {
  const [, scheme = '', path = ''] = /^(ipfs|ar):\/\/(.*)$/is.exec(uri) ?? []
  if (scheme.toLowerCase() === 'ipfs') return `${IPFS_GATEWAY_URL}/ipfs/${path.replace(/^(ipfs)?\//, '')}`
  if (scheme.toLowerCase() !== 'ar') return uri
  const host = `${ARWEAVE_GATEWAY_URL.replace(/^https?:\/\//i, '')}/`
  return `${ARWEAVE_GATEWAY_URL}/${path.startsWith(host) ? path.slice(host.length) : path}`
}

const convertHttpToHttps = (url: string): string => url.replace(/^http:/i, 'https:')

const toWebsocketURL = (nodeUrl: string, path = ''): string => clean(nodeUrl).replace(/^http/i, 'ws') + path

const toNodeBeatWebsocketUrl = (nodeUrl: string): string => toWebsocketURL(nodeUrl, BEAT_PATH)

export const URIUtils = {
  isValid,
  isHttps,
  isAllowed,
  isValidBrowserUrl,
  clean,
  parseUrl,
  parseUrlSafe,
  getBaseURL,
  decodeUrl_HACK,
  compareURLs,
  convertUriToUrl,
  convertHttpToHttps,
  toWebsocketURL,
  toNodeBeatWebsocketUrl,
}
