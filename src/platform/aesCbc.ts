import QuickCrypto, { ab2str } from 'react-native-quick-crypto'

const CIPHER = 'aes-256-cbc'

/**
 * AES-256-CBC from text to lower-case hex, and all of it in native code: slices of several MB go through
 * here while the user waits, and the phone's script engine would take seconds for them.
 */
export function encryptText(text: string, key: Uint8Array, iv: Uint8Array): string {
  const cipher = QuickCrypto.createCipheriv(CIPHER, key, iv)
  return toText(cipher.update(text, 'utf8'), 'hex') + toText(cipher.final(), 'hex')
}

/** Throws when the padding shows that the text was written under another key. */
export function decryptText(hex: string, key: Uint8Array, iv: Uint8Array): string {
  const decipher = QuickCrypto.createDecipheriv(CIPHER, key, iv)
  const parts = [decipher.update(hex, 'hex'), decipher.final()]
  // Joined first: a character of several bytes can stand across the two.
  return toText(QuickCrypto.Buffer.concat(parts), 'utf8')
}

export const sha512 = (text: string): Uint8Array =>
  new Uint8Array(QuickCrypto.createHash('sha512').update(text).digest())

const toText = (bytes: Uint8Array, encoding: 'hex' | 'utf8'): string =>
  ab2str(new Uint8Array(bytes).buffer, encoding)
