import { cbc } from '@noble/ciphers/aes.js'
import { sha512 as hash } from '@noble/hashes/sha2.js'
import { utf8ToBytes } from '@noble/hashes/utils.js'

export function encryptText(text: string, key: Uint8Array, iv: Uint8Array): string {
  return toHex(cbc(key, iv).encrypt(utf8ToBytes(text)))
}

export function decryptText(hex: string, key: Uint8Array, iv: Uint8Array): string {
  return strictUtf8.decode(cbc(key, iv).decrypt(fromHex(hex)))
}

export const sha512 = (text: string): Uint8Array => hash(utf8ToBytes(text))

// Whole texts are converted at once: joining or reading them digit by digit takes longer than the cipher.
const ascii = new TextDecoder()
const strictUtf8 = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true })
const DIGITS = utf8ToBytes('0123456789abcdef')
// Both digits of a byte in one number; every browser keeps the low half first.
const PAIRS = Uint16Array.from({ length: 256 }, (_, byte) => DIGITS[byte >> 4] | (DIGITS[byte & 15] << 8))
const NO_DIGIT = 255
const VALUES = new Uint8Array(256).fill(NO_DIGIT)
for (const [value, digit] of [...'0123456789abcdef'].entries()) {
  VALUES[digit.charCodeAt(0)] = value
  VALUES[digit.toUpperCase().charCodeAt(0)] = value
}

function toHex(bytes: Uint8Array): string {
  const text = new Uint16Array(bytes.length)
  for (let i = 0; i < bytes.length; i++) text[i] = PAIRS[bytes[i]]
  return ascii.decode(text)
}

function fromHex(hex: string): Uint8Array {
  const text = utf8ToBytes(hex)
  const bytes = new Uint8Array(text.length >> 1)
  let seen = text.length % 2 ? NO_DIGIT : 0
  for (let i = 0; i < bytes.length; i++) {
    const high = VALUES[text[2 * i]]
    const low = VALUES[text[2 * i + 1]]
    seen |= high | low
    bytes[i] = (high << 4) | low
  }
  if (seen > 15) throw new Error('Not a hexadecimal text')
  return bytes
}
