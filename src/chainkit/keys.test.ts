/*
 * Checks hashes, recovery phrases, the key tree and keystore records against outside references:
 * published vectors, ethers and Node's own crypto. The device modules are replaced by mocks that
 * compute with Node, so both the Web Crypto and the device route can run here. Some tests stub the
 * global crypto object, which is restored after each one. The counter of native calls is never
 * reset, so the seed test relies on no earlier test having taken the device route.
 */
import { pbkdf2Sync, webcrypto } from 'node:crypto'
import { encryptKeystoreJsonSync, HDNodeWallet } from 'ethers'
import { afterEach, describe, expect, test, vi } from 'vitest'
import { address } from './address'
import { blake2b256 } from './hash'
import { HDNode } from './hdNode'
import { bytesToHex, hexToBytes } from './hex'
import { Keystore } from './keystore'
import { mnemonic } from './mnemonic'
import { secp256k1 } from './secp256k1'
import { seedFromMnemonic } from './seed'

/**
 * The well-known BIP-39 test phrase; its last word also carries the checksum.
 */
const PHRASE = [...Array.from({ length: 11 }, () => 'abandon'), 'about']
const SEED =
  '0x5eb00bbddcf069084889a8ab9155568165f5c453ccb85e70811aaed6f6da5fc1' +
  '9a5ac40b389cd370d086206dec8aa6c43daea6690f20ad3d8d48b2d2ce9e38e4'
/**
 * Both paths stop one level above the accounts; the tests add the account index with derive.
 */
const ETH_PATH = "m/44'/60'/0'/0"
const QSK_PATH = "m/44'/818'/0'/0"

/**
 * Vitest moves vi.mock above the imports, so a variable its factory uses has to be created by
 * vi.hoisted.
 */
const native = vi.hoisted(() => ({ calls: 0 }))
vi.mock('@/platform/nativeCrypto', () => ({
  pbkdf2Sha512: async (password: Uint8Array, salt: Uint8Array, iterations: number, length: number) => {
    // Both routes give the same seed, so this count is what shows which one was taken.
    native.calls += 1
    return new Uint8Array(pbkdf2Sync(password, salt, iterations, length, 'sha512'))
  },
}))

vi.mock('react-native-quick-crypto', () => ({
  default: { getRandomValues: webcrypto.getRandomValues.bind(webcrypto) },
}))

afterEach(() => vi.unstubAllGlobals())

test('the published checksum forms', () => {
  for (const text of [
    '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed',
    '0xfB6916095ca1df60bB79Ce92cE3Ea74c37c5d359',
    '0xdbF03B407c01E7cD3CBea99509d93f8DDDC8C6FB',
    '0xD1220A0cf47c7B9Be7A2E6BA89F429762e7b9aDb',
    '0x52908400098527886E0F7030069857D2E4169EE7',
  ]) {
    expect(address.toChecksumed(text.toLowerCase())).toBe(text)
    // Upper and lower case input must give the same text: the checksum comes from the digits, not
    // from how they were typed.
    expect(address.toChecksumed(`0x${text.slice(2).toUpperCase()}`)).toBe(text)
  }
  for (const bad of ['', '0x', `0x${'0'.repeat(39)}`, '0'.repeat(40), `0x${'g'.repeat(40)}`]) {
    expect(() => address.toChecksumed(bad)).toThrow()
  }
})

test('the published Blake2b hash of 32 bytes', () => {
  const expected = '0xbddd813c634239723171ef3fee98579b94964e3bb1cb3e427262c8c068d52319'
  expect(bytesToHex(blake2b256('abc'))).toBe(expected)
  // 0x62 and 0x63 are "bc", so text and bytes are joined in order before hashing, as if "abc" came
  // in one piece.
  expect(bytesToHex(blake2b256('a', new Uint8Array([0x62, 0x63])))).toBe(expected)
})

describe('recovery phrases', () => {
  test('new ones are valid, twelve words long and never the same', () => {
    const phrases = [mnemonic.generate(), mnemonic.generate()]
    for (const words of phrases) {
      // 128 random bits and 4 checksum bits make 132, at 11 bits a word twelve words.
      expect(words).toHaveLength(12)
      expect(mnemonic.validate(words)).toBe(true)
    }
    expect(phrases[0]).not.toEqual(phrases[1])
  })

  test('a phone draws them from the source that its program sets first', async () => {
    vi.stubGlobal('crypto', undefined)
    expect(() => mnemonic.generate()).toThrow()
    const deviceFile = '../platform/randomSource.ts'
    // Imported for its side effect: the same generate call that just threw must work afterwards.
    await import(deviceFile)
    expect(mnemonic.validate(mnemonic.generate())).toBe(true)
    // Shows that the words came from the device source and not from Node's full Web Crypto, which
    // would have subtle.
    expect(globalThis.crypto.subtle).toBeUndefined()
  })

  test('a word outside the list, a wrong checksum or a missing word is noticed', () => {
    expect(mnemonic.validate(PHRASE)).toBe(true)
    // Twelve times "abandon" is all zero bits, checksum included, but those 128 bits need checksum
    // 3, which makes the last word "about", number 3 in the list counted from 0.
    expect(mnemonic.validate([...PHRASE.slice(0, 11), 'abandon'])).toBe(false)
    expect(mnemonic.validate([...PHRASE.slice(0, 11), 'oskane'])).toBe(false)
    expect(mnemonic.validate(PHRASE.slice(1))).toBe(false)
    expect(mnemonic.validate([])).toBe(false)
  })

  test('the published seed, with Web Crypto and with the device’s own module', async () => {
    expect(bytesToHex(await seedFromMnemonic(PHRASE))).toBe(SEED)
    expect(native.calls).toBe(0)
    // A crypto object without subtle sends the derivation to the device module, hence one call.
    vi.stubGlobal('crypto', {})
    expect(bytesToHex(await seedFromMnemonic(PHRASE))).toBe(SEED)
    expect(native.calls).toBe(1)
  })
})

describe('key tree', () => {
  test('the published keys of the standard’s first vector', () => {
    const node = HDNode.fromSeed(hexToBytes('000102030405060708090a0b0c0d0e0f'), "m/0'")
    // An extended public key holds the public key and chain code but no private key, so these two
    // are what can be compared.
    const published = HDNodeWallet.fromExtendedKey(
      'xpub68Gmy5EdvgibQVfPdqkBBCHxA5htiqg55crXYuXoQRKfDBFA1WEjWgP6LHhwBZeNK1VTsfTFUHCdrfp1bgwQ9xv5ski8PX9rL2dZXvgGDnw',
    )
    expect(bytesToHex(node.publicKey)).toBe(published.publicKey)
    expect(bytesToHex(node.chainCode)).toBe(published.chainCode)
  })

  test.each([ETH_PATH, QSK_PATH])('an independent library derives the same under %s', async path => {
    const node = await HDNode.fromMnemonic(PHRASE, path)
    const other = HDNodeWallet.fromPhrase(PHRASE.join(' '), '', path)
    expect(address.toChecksumed(node.address)).toBe(other.address)
    // The first two accounts and the highest index that isn't hardened.
    for (const index of [0, 1, 2 ** 31 - 1]) {
      const child = node.derive(index)
      expect(bytesToHex(child.privateKey)).toBe(other.deriveChild(index).privateKey)
      expect(address.toChecksumed(child.address)).toBe(other.deriveChild(index).address)
    }
  })

  test('a public node finds the same accounts and holds no private key', async () => {
    const node = await HDNode.fromMnemonic(PHRASE, ETH_PATH)
    const long = secp256k1.derivePublicKey(node.privateKey)
    // Either form of the public key must lead to the same node. Children that aren't hardened need
    // just the public key and chain code, so derive(0) works without the private key.
    for (const publicKey of [node.publicKey, long]) {
      const watched = HDNode.fromPublicKey(publicKey, node.chainCode)
      expect(watched.address).toBe(node.address)
      expect(watched.derive(0).address).toBe('0x9858effd232b4033e47d90003d41ec34ecaeda94')
      expect(() => watched.privateKey).toThrow('no private key')
    }
  })

  test('bad phrases, paths, indices and keys are refused', async () => {
    await expect(HDNode.fromMnemonic(PHRASE.slice(1), ETH_PATH)).rejects.toThrow()
    // Refused because a path has to start at the master key, "m".
    await expect(HDNode.fromMnemonic(PHRASE, '44/818')).rejects.toThrow()
    const node = HDNode.fromSeed(hexToBytes(SEED), QSK_PATH)
    // 2 ** 31 is where hardened indices begin; 0.5 and NaN fail the integer test.
    for (const index of [-1, 0.5, 2 ** 31, Number.NaN]) expect(() => node.derive(index)).toThrow()
    // 32 bytes of 255 lie above the order of the curve, and 31 bytes are too short.
    for (const key of [new Uint8Array(32), new Uint8Array(32).fill(255), new Uint8Array(31).fill(1)]) {
      expect(() => HDNode.fromPrivateKey(key, new Uint8Array(32))).toThrow()
    }
  })

  test('the chain code has no say in the address, and nothing writes the key out', () => {
    const key = new Uint8Array(32).fill(7)
    const nodes = [1, 2].map(fill => HDNode.fromPrivateKey(key, new Uint8Array(32).fill(fill)))
    expect(nodes[0].address).toBe(nodes[1].address)
    // The key sits in a # field and the getters on the prototype, so JSON finds no property to
    // write.
    expect(JSON.stringify(nodes[0])).toBe('{}')
  })
})

test('keystore records are told from other JSON', () => {
  // The address doesn't belong to this key, which is no obstacle: wellFormed tests form, not
  // whether the two match. The tiny scrypt cost below keeps the encryption quick.
  const account = { address: `0x${'00'.repeat(19)}01`, privateKey: `0x${'00'.repeat(31)}01` }
  const text = encryptKeystoreJsonSync(account, 'secret', { scrypt: { N: 2, r: 1, p: 1 } })
  const record = JSON.parse(text)
  expect(Keystore.wellFormed(record)).toBe(true)
  expect(
    Keystore.wellFormed(JSON.parse(text.replace(/"(\w+)":/g, (name: string) => name.toUpperCase()))),
  ).toBe(true)
  const { address: _, ...anonymous } = record
  expect(Keystore.wellFormed(anonymous)).toBe(true)
  // Each fails for its own reason, such as not being an object, version 1, or a crypto part
  // without its fields.
  for (const other of [null, [], 'text', {}, { ...record, version: 1 }, { version: 3, crypto: {} }]) {
    expect(Keystore.wellFormed(other)).toBe(false)
  }
})
