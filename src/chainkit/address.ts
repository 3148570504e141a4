import { secp256k1 as curve } from '@noble/curves/secp256k1.js'
import { keccak256 } from './hash'
import { bytesToHex } from './hex'

const ADDRESS = /^0x[0-9a-f]{40}$/i

const isAddress = (value: unknown): value is string => typeof value === 'string' && ADDRESS.test(value)

/** Any letter case is taken, so a wrongly checksummed text is mended, not refused. */
function toChecksumed(text: string): string {
  if (!isAddress(text)) throw new Error('Invalid address')
  const digits = text.slice(2).toLowerCase()
  const hash = bytesToHex(keccak256(digits)).slice(2)
  return `0x${[...digits].map((digit, i) => (hash[i] >= '8' ? digit.toUpperCase() : digit)).join('')}`
}

/** Lower-case address of a public key in either form (33 or 65 bytes). */
function fromPublicKey(publicKey: Uint8Array): string {
  const uncompressed = curve.Point.fromBytes(publicKey).toBytes(false)
  return bytesToHex(keccak256(uncompressed.subarray(1)).subarray(12))
}

const fromPrivateKey = (privateKey: Uint8Array): string => fromPublicKey(curve.getPublicKey(privateKey))

export const address = { test: isAddress, toChecksumed, fromPublicKey, fromPrivateKey }
