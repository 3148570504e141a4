import { bytesToHex } from '@noble/hashes/utils.js'
import { randomBytes } from '@/platform/nativeCrypto'

const PREFIX = /^0x/i
const HEX_TEXT = /^(0x[0-9a-f]*|[0-9a-f]+)$/i
const HEX_DIGITS = /^(0x)?[0-9a-f]+$/i

const removePrefix = (text: string): string => text.replace(PREFIX, '')

const addPrefix = (text: string): string => `0x${removePrefix(text)}`

/** An empty byte string ("0x") counts as hexadecimal here, but not for `isInvalid`. */
const isValid = (text: string): boolean => HEX_TEXT.test(text)

/** True for anything that carries no hexadecimal digits at all, an absent value included. */
const isInvalid = (value: unknown): boolean => typeof value !== 'string' || !HEX_DIGITS.test(value)

/** The one form that stored state is keyed by: it must never change. */
function normalize(text: string): string {
  // The text itself stays out of the message: it can be a private key.
  if (!isValid(text)) throw new Error('Not a hexadecimal text')
  return addPrefix(text).toLowerCase()
}

const compare = (a: string, b: string): boolean =>
  removePrefix(a).toLowerCase() === removePrefix(b).toLowerCase()

/** `size` random bytes as twice as many digits, without prefix. Throws where no secure source exists. */
const generateRandom = (size: number): string => bytesToHex(randomBytes(size))

export const HexUtils = {
  addPrefix,
  removePrefix,
  normalize,
  isValid,
  isInvalid,
  compare,
  generateRandom,
}
