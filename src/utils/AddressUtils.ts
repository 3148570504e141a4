import { hexToBytes } from '@noble/hashes/utils.js'
import { address as kitAddress } from '@/chainkit/address'
import type { HDNode } from '@/chainkit/hdNode'
import { getExplorerLink } from '@/constants/endpoints'
import { B4LT, QSK, R3AP, TEST_B4LT_ADDRESS, TEST_R3AP_ADDRESS, ZEMT } from '@/constants/tokens'
import { ERROR_EVENTS, type Network, type XPub } from '@/types'
import { hdNodeFromXPub } from '@/utils/CryptoUtils/xPub'
import { HexUtils } from '@/utils/HexUtils'
import { error, warn } from '@/utils/logger'

type MaybeText = string | null | undefined

/** One name of the name service. */
export interface QnsEntry {
  name: string
  address: string
}

/** Whether both are the same address, in whatever form they are written. Never fails. */
function compareAddresses(a: MaybeText, b: MaybeText): boolean {
  if (!a || !b) return false
  if (a === b) return true
  try {
    return HexUtils.normalize(a) === HexUtils.normalize(b)
  } catch {
    warn(ERROR_EVENTS.UTILS, 'Trying to compare address1:', a, 'with address2:', b)
    return false
  }
}

/** Whether both hold the same addresses, in any order. */
function compareListOfAddresses(first: readonly string[], second: readonly string[]): boolean {
  if (first.length !== second.length) return false
  const sorted = (list: readonly string[]) =>
    list.map(text => HexUtils.removePrefix(text).toLowerCase()).sort()
  const others = sorted(second)
  return sorted(first).every((text, i) => compareAddresses(text, others[i]))
}

function isValid(text: unknown): boolean {
  if (typeof text !== 'string') return false
  try {
    kitAddress.toChecksumed(HexUtils.addPrefix(text))
    return true
  } catch {
    warn(ERROR_EVENTS.UTILS, 'Not an address:', text)
    return false
  }
}

/**
 * Mixed letter cases carry a checksum. Where it doesn't fit, a character was mistyped, and what is sent to such
 * an address is lost.
 */
function hasWrongChecksum(text: string): boolean {
  const digits = text.slice(2)
  const isMixed = digits !== digits.toLowerCase() && digits !== digits.toUpperCase()
  return isMixed && regexPattern().test(text) && kitAddress.toChecksumed(text) !== text
}

const regexPattern = (): RegExp => /^0x[a-fA-F0-9]{40}$/

const keyOf = (address: string) => HexUtils.addPrefix(address).toLowerCase()

const OSKANE_TOKENS = new Set(
  [QSK.address, ZEMT.address, R3AP.address, B4LT.address, TEST_R3AP_ADDRESS, TEST_B4LT_ADDRESS].map(keyOf),
)

/** Whether the address is that of one of the ecosystem's own tokens, on any network. */
const isOskaneToken = (address: MaybeText): boolean =>
  Boolean(address) && OSKANE_TOKENS.has(keyOf(String(address)))

const humanAddress = (text: string, before = 6, after = 4): string =>
  `${text.slice(0, before)}…${text.slice(Math.max(0, text.length - after))}`

interface DisplayOptions {
  ellipsed?: boolean
  lengthBefore?: number
  lengthAfter?: number
}

/** A name is never shortened. */
function showAddressOrName(
  address: string,
  entry?: Partial<QnsEntry>,
  { ellipsed, lengthBefore, lengthAfter }: DisplayOptions = {},
): string {
  if (entry?.name && address) return entry.name
  const text = (address && entry?.address) || address
  return ellipsed ? humanAddress(text, lengthBefore, lengthAfter) : text
}

function leftPadWithZeros(text: string, length: number): string {
  const digits = HexUtils.removePrefix(text)
  if (digits.length > length) throw new Error('Input string is longer than the specified length')
  return `0x${digits.padStart(length, '0')}`
}

/** Some wallets put the name of the chain before the address in their QR codes. */
const coinbaseQRcodeAddress = (text: string): string => text.replace(/^oskane:/, '')

/**
 * The log gets the fixed message alone: that of a library can quote the key. What is thrown carries no
 * cause either, since callers log what they catch.
 */
function derive(message: string, getAddress: () => string): string {
  try {
    return kitAddress.toChecksumed(getAddress())
  } catch {
    error(ERROR_EVENTS.UTILS, message)
    throw new Error(message)
  }
}

const getAddressFromPrivateKey = (privateKey: string): string =>
  derive('getAddressFromPrivateKey: Invalid private key', () =>
    kitAddress.fromPrivateKey(hexToBytes(HexUtils.removePrefix(privateKey))),
  )

const getAddressFromXPub = (xPub: XPub, index: number): string =>
  derive('getAddressFromXPub: Invalid XPub', () => hdNodeFromXPub(xPub).derive(index).address)

const getAddressFromHdNode = (node: HDNode, index: number): string =>
  derive('getAddressFromHdNode: Invalid XPub', () => node.derive(index).address)

/**
 * The name-service entry of a name or an address, if the query cache holds it. The cache lives above this
 * layer, so its reader is passed in: `key => queryClient.getQueryData(key)`.
 */
function loadQnsFromCache(
  text: string,
  network: Network,
  readCache: (key: string[]) => readonly QnsEntry[] | undefined,
): QnsEntry | undefined {
  const entries = readCache(['qns_names', network.genesis.id])
  return text.includes('.qsk')
    ? entries?.find(entry => entry.name === text)
    : entries?.find(entry => compareAddresses(entry.address, text))
}

export const AddressUtils = {
  compareAddresses,
  compareListOfAddresses,
  isValid,
  hasWrongChecksum,
  regexPattern,
  isOskaneToken,
  humanAddress,
  showAddressOrName,
  leftPadWithZeros,
  coinbaseQRcodeAddress,
  getAddressFromPrivateKey,
  getAddressFromXPub,
  getAddressFromHdNode,
  getExplorerLink,
  loadQnsFromCache,
}
