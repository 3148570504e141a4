import { decryptText, encryptText, sha512 } from '@/platform/aesCbc'

/**
 * The key texts are long random ones, so a single hash serves. Every stored slice depends on it: it may
 * never change.
 */
export function deriveKeyAndIV(keyText: string): [key: Uint8Array, iv: Uint8Array] {
  const hash = sha512(keyText)
  return [hash.slice(0, 32), hash.slice(32, 48)]
}

export const encryptState = (value: unknown, key: string): string =>
  encryptText(JSON.stringify(value), ...deriveKeyAndIV(key))

/** The JSON text, not parsed. Throws under another key. */
export const decryptState = (text: string, key: string): string => decryptText(text, ...deriveKeyAndIV(key))
