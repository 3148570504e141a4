import { blake2b } from '@noble/hashes/blake2.js'
import { keccak_256 } from '@noble/hashes/sha3.js'
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js'

const joined = (parts: (string | Uint8Array)[]): Uint8Array =>
  concatBytes(...parts.map(part => (typeof part === 'string' ? utf8ToBytes(part) : part)))

/** Text counts as its UTF-8 bytes, also when it looks like hexadecimal. */
export const keccak256 = (...parts: (string | Uint8Array)[]): Uint8Array => keccak_256(joined(parts))

export const blake2b256 = (...parts: (string | Uint8Array)[]): Uint8Array =>
  blake2b(joined(parts), { dkLen: 32 })
