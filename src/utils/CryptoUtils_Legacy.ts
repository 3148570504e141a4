import { decryptText } from '@/platform/aesCbc'
import { decryptState } from './CryptoUtils/stateCipher'
import { PasswordUtils } from './PasswordUtils'

/** Fails for a wrong password. */
function decrypt(text: string, password: string, salt?: string): unknown {
  try {
    return JSON.parse(decryptText(text, PasswordUtils.hash(password, salt), PasswordUtils.getIV()))
  } catch {
    // The parser's own message would quote the secret.
    throw new Error('Could not decrypt with this password')
  }
}

/** Reads what the previous storage scheme wrote. Its state cipher is the present one. */
export const CryptoUtils_Legacy = { decrypt, decryptState }
