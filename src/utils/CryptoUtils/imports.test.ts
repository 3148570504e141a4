/*
 * Checks the keystore reader, the recognition of secrets and the shuffle, all through the
 * `CryptoUtils` object. Keystore cases start from a published file or from one that `ethers`
 * writes during the test, which is then altered one field at a time. The crash reporter is a mock,
 * so a test can also compare what a failure reports. Its calls are cleared before each test,
 * because the expected lists are exact.
 */
import { encryptKeystoreJson } from 'ethers'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { captureException } from '@/platform/crashReports'
import { DEVICE_CREATION_ERRORS, IMPORT_TYPE } from '@/types'
import { CryptoUtils } from '.'

vi.mock('@/platform/crashReports', () => ({ captureException: vi.fn() }))
beforeEach(() => vi.mocked(captureException).mockClear())

const { decryptKeystoreFile, determineKeyImportType, mnemonicStringToArray } = CryptoUtils

/**
 * Twelve words. The last one makes the checksum right, so swapping it for another listed word
 * gives an invalid phrase.
 */
const PHRASE = `${'abandon '.repeat(11)}about`
const KEY = '7a28b5ba57c53603b0b07b56bba752f7784bf506fa95edc395f5cf6c7514fe9d'
/**
 * The first value above the range of private keys: the cases below refuse it and accept the number
 * one lower.
 */
const ORDER = 'fffffffffffffffffffffffffffffffebaaedce6af48a03bbfd25e8cd0364141'
const PASSWORD = 'testpassword'

// The published example of the format
const PUBLISHED = {
  crypto: {
    cipher: 'aes-128-ctr',
    cipherparams: { iv: '83dbcc02d8ccb40e466191a123791e0e' },
    ciphertext: 'd172bf743a674da9cdad04534d56926ef8358534d458fffccd4e6ad2fbde479c',
    kdf: 'scrypt',
    kdfparams: {
      dklen: 32,
      n: 262144,
      r: 1,
      p: 8,
      salt: 'ab0c7876052600dd703518d6fc3fe8984592145b591fc8fb5c6d43190334ba19',
    },
    mac: '2103ac29920d71da29f15d75b4a16dbe95cfd7ff8faea1056c33131d846e3097',
  },
  id: '3198bc9c-6672-5ab3-d995-4942343ae5b6',
  version: 3,
}

type Cheap = typeof PUBLISHED & { address?: string }

/** Written by another library, and quick to open. */
async function cheapKeystore(): Promise<Cheap> {
  const address = '0x008aeeda4d805471df9b2a5b0f38a0c3bcba786b'
  // N is 1024 here against 262,144 in the published file, which keeps the many openings below
  // fast.
  const text = await encryptKeystoreJson({ address, privateKey: `0x${KEY}` }, PASSWORD, {
    scrypt: { N: 1024, r: 8, p: 1 },
  })
  // `ethers` names this section `Crypto`. The reader takes either spelling, but the tests below
  // spread `good.crypto` and need the lower-case name.
  const { Crypto, ...rest } = JSON.parse(text)
  return { ...rest, crypto: Crypto }
}

describe('keystore files', () => {
  it('opens the published example and the file of another library', async () => {
    expect(await decryptKeystoreFile(JSON.stringify(PUBLISHED), PASSWORD)).toBe(KEY)
    const keystore = await cheapKeystore()
    // The published file has no address, so this one must have it for the reader's address
    // comparison to run at all.
    expect(keystore.address).toBeTruthy()
    expect(await decryptKeystoreFile(keystore, PASSWORD)).toBe(KEY)
    expect(captureException).not.toHaveBeenCalled()
  })

  it('takes names in any letter case and digits with "0x"', async () => {
    const keystore = await cheapKeystore()
    // The steps depend on their order: names become upper case first, then values of 32 to 64
    // digits get "0x", then "MAC" loses it again. The check value is compared as text with its
    // prefix left on, while salt, iv and ciphertext are stripped before they are decoded.
    const shout = JSON.stringify(keystore)
      .replace(/"(\w+)":/g, name => name.toUpperCase())
      .replace(/"((?:[0-9a-f]{2}){16,32})"/g, '"0x$1"')
      .replace(/("MAC":")0x/, '$1')
    expect(shout).toMatch(/"SALT":"0x/)
    expect(await decryptKeystoreFile(shout, PASSWORD)).toBe(KEY)
  })

  it('names each failure and logs none of its details', async () => {
    const good = await cheapKeystore()
    // Replaces single fields inside `crypto` or beside it and keeps the others, so a case fails
    // for its own change alone.
    const amend = (crypto: object, rest: object = {}) => ({
      ...good,
      crypto: { ...good.crypto, ...crypto },
      ...rest,
    })
    // `kdfparams` lies one level deeper and has to be spread by itself, or the other parameters
    // would be lost.
    const cost = (params: object) => amend({ kdfparams: { ...good.crypto.kdfparams, ...params } })
    const wrongCost = 'invalid key-derivation function parameters'
    // The cost cases are refused before scrypt runs, so they take no time: 1000 is no power of
    // two, a missing `r` reads as NaN, and 1024 * 8 * 100,000 is far above the limit of 2 ** 22.
    // The check value covers the ciphertext but not the cipher's name, which is why the changed
    // cipher gets past the password check to its own message.
    const cases: [unknown, string][] = [
      [{ ...good, version: 1 }, 'Invalid keystore'],
      [amend({ kdf: 'pbkdf2' }), 'Error computing KDF key'],
      [cost({ n: 1000 }), wrongCost],
      [cost({ dklen: 64 }), wrongCost],
      [cost({ r: undefined }), wrongCost],
      [cost({ p: 100_000 }), wrongCost],
      [cost({ n: 2 ** 24 }), wrongCost],
      [amend({ mac: '00'.repeat(32) }), DEVICE_CREATION_ERRORS.INCORRECT_PASSWORD],
      [amend({ cipher: 'aes-128-cbc' }), 'unsupported cipher'],
      [amend({}, { address: '00'.repeat(20) }), 'address mismatch'],
    ]
    for (const [keystore, message] of cases) {
      await expect(decryptKeystoreFile(keystore, PASSWORD)).rejects.toThrow(message)
    }
    await expect(decryptKeystoreFile(good, 'guess')).rejects.toThrow(
      DEVICE_CREATION_ERRORS.INCORRECT_PASSWORD,
    )
    // The text starts with the key, so a parser message that quotes its input would show up in the
    // log compared below.
    await expect(decryptKeystoreFile(`${KEY} is my key`, PASSWORD)).rejects.toThrow(SyntaxError)
    const logged = vi.mocked(captureException).mock.calls.map(([message]) => message)
    // One entry for each of the ten cases, plus the wrong password and the text that is not JSON:
    // twelve identical messages.
    expect(logged).toEqual(Array(cases.length + 2).fill('Could not open a keystore file'))
  })
})

describe('determineKeyImportType', () => {
  // Several rows sit at a limit: `KEY.slice(2)` has 62 digits instead of 64, zero is no valid key,
  // and commas, line breaks and capitals between or in the words make no difference.
  it.each([
    [PHRASE, IMPORT_TYPE.MNEMONIC],
    [` ${PHRASE.toUpperCase().replaceAll(' ', ',\n  ')}, `, IMPORT_TYPE.MNEMONIC],
    [PHRASE.replace('about', 'abandon'), IMPORT_TYPE.UNKNOWN],
    [KEY, IMPORT_TYPE.PRIVATE_KEY],
    [`0x${KEY.toUpperCase()}\n`, IMPORT_TYPE.PRIVATE_KEY],
    [KEY.slice(2), IMPORT_TYPE.UNKNOWN],
    ['0'.repeat(64), IMPORT_TYPE.UNKNOWN],
    [ORDER, IMPORT_TYPE.UNKNOWN],
    [ORDER.replace(/1$/, '0'), IMPORT_TYPE.PRIVATE_KEY],
    [JSON.stringify(PUBLISHED), IMPORT_TYPE.KEYSTORE_FILE],
    ['{"version":3}', IMPORT_TYPE.UNKNOWN],
    ['', IMPORT_TYPE.UNKNOWN],
    [undefined, IMPORT_TYPE.UNKNOWN],
  ])('%s is %s', (text, type) => {
    expect(determineKeyImportType(text)).toBe(type)
  })

  it('keeps digits in the words', () => {
    expect(mnemonicStringToArray('  Word1 -- TWO;\r\nthree ')).toEqual(['word1', 'two', 'three'])
  })
})

describe('shuffleArray', () => {
  it('keeps every element and leaves its input alone', () => {
    // With 200 elements, a shuffle that happens to return the original order is practically
    // impossible.
    const list = Array.from({ length: 200 }, (_, i) => i)
    const shuffled = CryptoUtils.shuffleArray(list)
    expect(shuffled).not.toEqual(list)
    // `toSorted` copies, and sorting back to the input shows that nothing was lost or doubled.
    expect(shuffled.toSorted((a, b) => a - b)).toEqual(list)
    expect(list[0]).toBe(0)
  })
})
