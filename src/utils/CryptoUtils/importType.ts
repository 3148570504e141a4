import { hexToBytes } from '@noble/hashes/utils.js'
import { Keystore } from '@/chainkit/keystore'
import { mnemonic } from '@/chainkit/mnemonic'
import { secp256k1 } from '@/chainkit/secp256k1'
import { IMPORT_TYPE } from '@/types'
import { HexUtils } from '@/utils/HexUtils'

/** Whatever stands between the words, and in whatever letter case they were typed. */
export const mnemonicStringToArray = (text: string): string[] => text.toLowerCase().match(/[a-z0-9]+/g) ?? []

function isPrivateKey(text: string): boolean {
  if (HexUtils.isInvalid(text)) return false
  const digits = HexUtils.removePrefix(text)
  return digits.length === 64 && secp256k1.isValidPrivateKey(hexToBytes(digits))
}

function isKeystore(text: string): boolean {
  try {
    return Keystore.wellFormed(JSON.parse(text))
  } catch {
    return false
  }
}

/** What kind of secret the text is. Never fails. */
export function determineKeyImportType(text?: string): IMPORT_TYPE {
  if (!text) return IMPORT_TYPE.UNKNOWN
  if (mnemonic.validate(mnemonicStringToArray(text))) return IMPORT_TYPE.MNEMONIC
  if (isPrivateKey(text.trim())) return IMPORT_TYPE.PRIVATE_KEY
  return isKeystore(text) ? IMPORT_TYPE.KEYSTORE_FILE : IMPORT_TYPE.UNKNOWN
}
