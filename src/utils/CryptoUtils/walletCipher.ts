import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js'
import { decryptText, encryptText } from '@/platform/aesCbc'
import { scrypt } from '@/platform/nativeCrypto'

// Stored wallets and cloud backups were written this way: nothing here may ever change.
const COST = { N: 16384, r: 8, p: 1, dkLen: 32 }

/** The cipher's key is the text of the first 32 digits, not the bytes that they spell. */
async function deriveKey(password: string, salt: string): Promise<Uint8Array> {
  const derived = await scrypt(utf8ToBytes(password), hexToBytes(salt), COST)
  if (derived.length !== COST.dkLen) throw new Error('Key is NOT 32 bytes')
  return utf8ToBytes(bytesToHex(derived).slice(0, 32))
}

/** `salt` is hexadecimal text, `iv` 16 bytes. The same input always gives the same text. */
export async function encrypt(
  value: unknown,
  password: string,
  salt: string,
  iv: Uint8Array,
): Promise<string> {
  return encryptText(JSON.stringify(value), await deriveKey(password, salt), iv)
}

/** Fails for a wrong password. */
export async function decrypt(
  text: string,
  password: string,
  salt: string,
  iv: Uint8Array,
): Promise<unknown> {
  const key = await deriveKey(password, salt)
  try {
    return JSON.parse(decryptText(text, key, iv))
  } catch {
    // The parser's own message would quote the secret.
    throw new Error('Could not decrypt with this password')
  }
}
