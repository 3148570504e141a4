import { utf8ToBytes } from '@noble/hashes/utils.js'
import { mnemonicToSeedWebcrypto } from '@scure/bip39'
import { mnemonic } from './mnemonic'

/**
 * Always in native code: 2048 rounds in a phone's script engine would freeze the screen. Browsers and
 * Node.js bring Web Crypto; a device has the platform's own module, which only loads there.
 */
export async function seedFromMnemonic(words: readonly string[]): Promise<Uint8Array> {
  if (!mnemonic.validate(words)) throw new Error('Invalid recovery phrase')
  const phrase = words.join(' ')
  if (globalThis.crypto?.subtle) return mnemonicToSeedWebcrypto(phrase)
  const { pbkdf2Sha512 } = await import('@/platform/nativeCrypto')
  return pbkdf2Sha512(utf8ToBytes(phrase), utf8ToBytes('mnemonic'), 2048, 64)
}
