import { hexToBytes as toBytes, bytesToHex as toDigits } from '@noble/hashes/utils.js'

/** Amounts and ids come as 0x-hex text, decimal text or numbers. */
export type Numeric = string | number | bigint

const HEX_NUMBER = /^0x[0-9a-f]*$/i
const DECIMAL = /^[0-9]+$/

/** Lower-case, with the "0x" in front. */
export const bytesToHex = (bytes: Uint8Array): string => `0x${toDigits(bytes)}`

/** With or without "0x"; throws for anything else than whole bytes of hexadecimal digits. */
export function hexToBytes(text: string): Uint8Array {
  return toBytes(text.replace(/^0x/i, ''))
}

/** Never negative. "0x" alone is zero, as nodes and dApps write it. */
export function toBigInt(value: Numeric): bigint {
  if (typeof value === 'bigint' && value >= 0n) return value
  // dApps do send amounts such as 1e18 as numbers: the whole number is taken exactly as it is.
  if (typeof value === 'number' && Number.isInteger(value) && value >= 0) return BigInt(value)
  if (typeof value === 'string') {
    if (HEX_NUMBER.test(value)) return value.length === 2 ? 0n : BigInt(value.toLowerCase())
    if (DECIMAL.test(value)) return BigInt(value)
  }
  throw new Error('Expected a whole number that is not negative')
}

export const toHexNumber = (value: Numeric): string => `0x${toBigInt(value).toString(16)}`

/** Big-endian without leading zeros; zero has no bytes at all. */
export function toMinimalBytes(value: bigint): Uint8Array {
  if (value === 0n) return new Uint8Array()
  const digits = value.toString(16)
  return toBytes(digits.length % 2 ? `0${digits}` : digits)
}

export const HexUInt = { of: (text: string) => ({ bi: toBigInt(text) }) }
