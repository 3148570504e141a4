/*
 * Holds two ciphers to their exact stored bytes. The wallet cipher, keyed by password and salt,
 * and the state cipher, keyed by a text, are both compared with results built from Node's crypto
 * module; the state cipher also has to match a fixed sample. A round trip alone would miss a
 * change made to both directions at once.
 */
import { createCipheriv, createHash, scryptSync } from 'node:crypto'
import { describe, expect, it } from 'vitest'
import { CryptoUtils } from '.'

const SALT = '00ff10ab'.repeat(64)
const IV = Uint8Array.from({ length: 16 }, (_, i) => i)
const SECRET = { mnemonic: ['abandon', 'about'], nonce: 'ff', rootAddress: '0x00' }

/** The stored form, built from Node's own primitives. */
function encryptWithNode(value: unknown, password: string): string {
  const derived = scryptSync(Buffer.from(password, 'utf8'), Buffer.from(SALT, 'hex'), 32, {
    N: 16384,
    r: 8,
    p: 1,
  })
  // The key is the first 32 hex digits of the derived value, taken as 32 ASCII characters, which
  // is the length AES-256 needs. Passing the derived bytes themselves would give a different
  // ciphertext.
  const cipher = createCipheriv('aes-256-cbc', Buffer.from(derived.toString('hex').slice(0, 32), 'ascii'), IV)
  return cipher.update(JSON.stringify(value), 'utf8', 'hex') + cipher.final('hex')
}

describe('wallet cipher', () => {
  it.each([
    ['a PIN', '123456', SECRET],
    ['a password outside ASCII', 'pässwörd 密码 🔑', ['zoo', 'wrong']],
    ['a text', '000000', 'a "quoted" text €'],
  ])('writes and reads the same bytes as another implementation: %s', async (_, password, value) => {
    const expected = encryptWithNode(value, password)
    expect(await CryptoUtils.encrypt(value, password, SALT, IV)).toBe(expected)
    expect(await CryptoUtils.decrypt(expected, password, SALT, IV)).toEqual(value)
  })

  it('refuses another password, another salt and a damaged text without quoting anything', async () => {
    const text = encryptWithNode(SECRET, '123456')
    const plain = encryptWithNode('x', '123456')
    const refusal = 'Could not decrypt with this password'
    await expect(CryptoUtils.decrypt(text, '123457', SALT, IV)).rejects.toThrow(refusal)
    await expect(CryptoUtils.decrypt(text, '123456', 'ab'.repeat(256), IV)).rejects.toThrow(refusal)
    // Decrypts, but the first characters are no longer JSON.
    const otherIV = Uint8Array.from(IV, byte => byte ^ 1)
    // In CBC, flipping a bit of the IV flips the same bit of the first block. `"x"` with 13
    // padding bytes of value 13 becomes `#y#` with 13 bytes of value 12: twelve of them pass as
    // padding, so the failure comes from parsing, yet the message is the same.
    await expect(CryptoUtils.decrypt(plain, '123456', SALT, otherIV)).rejects.toThrow(refusal)
  })
})

describe('state cipher', () => {
  // Made with OpenSSL's command-line tools. A change here would lose every stored wallet.
  const KEY_TEXT = '0123abcd'
  // Exactly 16 bytes, so the padding adds a whole second block and the stored form has 64 hex
  // digits.
  const JSON_TEXT = '{"theme":"dark"}'
  const STORED = 'e97c5d0b3baac47f093ce271091807e69a80ba5010f1a6e2223ebc4212063015'

  it('keeps its stored form for ever', () => {
    expect(CryptoUtils.encryptState({ theme: 'dark' }, KEY_TEXT)).toBe(STORED)
    expect(CryptoUtils.decryptState(STORED, KEY_TEXT)).toBe(JSON_TEXT)
  })

  it('takes key texts of any length and fails under another key', () => {
    const state = { list: [1, 'é', null], empty: {} }
    for (const key of ['12345678', 'ab'.repeat(128), 'f'.repeat(512)]) {
      // The key text is hashed as it stands, not decoded from hex: bytes 0 to 31 of the digest are
      // the key and bytes 32 to 47 the IV, which is why its length doesn't matter.
      const hash = createHash('sha512').update(key).digest()
      const cipher = createCipheriv('aes-256-cbc', hash.subarray(0, 32), hash.subarray(32, 48))
      const expected = cipher.update(JSON.stringify(state), 'utf8', 'hex') + cipher.final('hex')
      expect(CryptoUtils.encryptState(state, key)).toBe(expected)
      expect(JSON.parse(CryptoUtils.decryptState(expected, key))).toEqual(state)
      expect(() => CryptoUtils.decryptState(expected, `${key}0`)).toThrow()
    }
  })
})
