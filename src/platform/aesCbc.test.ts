/*
 * Runs the same cases against both implementations of the text cipher and compares them with
 * Node's own, so a text written by one can be read by the other. Key and vector are cut from
 * hashes to the 32 and 16 bytes that the cipher takes.
 */
import nodeCrypto from 'node:crypto'
import { describe, expect, it, vi } from 'vitest'
import * as browser from './aesCbc'

// The device's library has the interface of Node's own, so Node's can stand in for it here.
vi.mock('react-native-quick-crypto', () => ({
  default: { ...nodeCrypto, Buffer },
  ab2str: (bytes: ArrayBuffer, encoding: BufferEncoding) => Buffer.from(bytes).toString(encoding),
}))
/**
 * The extension picks this very file, and with the path in a variable the compiler doesn't follow
 * the import.
 */
const deviceFile = './aesCbc.ts'
const device: typeof browser = await import(deviceFile)

const key = browser.sha512('a key').slice(0, 32)
const iv = browser.sha512('a vector').slice(0, 16)

describe.each([
  ['browser', browser],
  ['device', device],
])('text cipher of the %s', (_, { encryptText, decryptText, sha512 }) => {
  // Blocks have 16 bytes: the sixth € takes bytes 15 to 17 and so lies across two.
  it.each([
    ['an empty text', ''],
    ['a whole block', 'sixteen letters.'],
    ['characters of several bytes across blocks', '€'.repeat(11) + '👛'.repeat(9)],
    ['a long text', 'state '.repeat(50_000)],
  ])("agrees with Node's cipher on %s", (_name, text) => {
    const cipher = nodeCrypto.createCipheriv('aes-256-cbc', key, iv)
    const expected = cipher.update(text, 'utf8', 'hex') + cipher.final('hex')
    expect(encryptText(text, key, iv) === expected).toBe(true)
    expect(decryptText(expected, key, iv) === text).toBe(true)
  })

  it('fails for another key and for a damaged text', () => {
    const hex = encryptText('{"secret":"abandon"}', key, iv)
    expect(() => decryptText(hex, sha512('another').slice(0, 32), iv)).toThrow()
    expect(() => decryptText(hex.slice(2), key, iv)).toThrow()
    expect(() => decryptText(`zz${hex.slice(2)}`, key, iv)).toThrow()
  })
})
