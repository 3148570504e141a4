import { pbkdf2Async } from '@noble/hashes/pbkdf2.js'
import { scryptAsync } from '@noble/hashes/scrypt.js'
import { sha512 } from '@noble/hashes/sha2.js'
import type { ScryptOptions } from './nativeCrypto'

export type { ScryptOptions }

// The browser fills at most this many bytes in one call.
const RANDOM_CHUNK = 65_536

export function randomBytes(length: number): Uint8Array {
  const bytes = new Uint8Array(length)
  for (let at = 0; at < length; at += RANDOM_CHUNK) {
    crypto.getRandomValues(bytes.subarray(at, Math.min(at + RANDOM_CHUNK, length)))
  }
  return bytes
}

/** Works in slices shorter than a frame, since browsers have no scrypt of their own. */
export function scrypt(
  password: Uint8Array,
  salt: Uint8Array,
  { N, r, p, dkLen }: ScryptOptions,
): Promise<Uint8Array> {
  return behindTheScreen(() => scryptAsync(password, salt, { N, r, p, dkLen, asyncTick: 8 }))
}

declare global {
  /** Missing in older browsers. */
  var scheduler:
    | { postTask<T>(task: () => Promise<T>, options: { priority: 'background' }): Promise<T> }
    | undefined
}

/** The slices take on the priority of the task that began them; at the usual one they come before drawing. */
function behindTheScreen<T>(work: () => Promise<T>): Promise<T> {
  const { scheduler } = globalThis
  return scheduler ? scheduler.postTask(work, { priority: 'background' }) : work()
}

export async function pbkdf2Sha512(
  password: Uint8Array,
  salt: Uint8Array,
  iterations: number,
  length: number,
): Promise<Uint8Array> {
  // Pages opened by a plain network address, such as from a phone, have no Web Crypto.
  if (!crypto.subtle)
    return pbkdf2Async(sha512, password, salt, { c: iterations, dkLen: length, asyncTick: 10 })
  const key = await crypto.subtle.importKey('raw', new Uint8Array(password), 'PBKDF2', false, ['deriveBits'])
  const bits = await crypto.subtle.deriveBits(
    { name: 'PBKDF2', hash: 'SHA-512', salt: new Uint8Array(salt), iterations },
    key,
    length * 8,
  )
  return new Uint8Array(bits)
}
