/*
 * Checks readImport together with importErrorText, from the raw text to either the wallet request
 * or the key of the error message. The helper verify detects the type of the text as the screen
 * does and turns a failure into its key, so a test can compare both outcomes as plain values.
 */
import { encryptKeystoreJson } from 'ethers'
import { expect, it } from 'vitest'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { account } from '@/store/testing/fixtures'
import { DerivationPath, IMPORT_TYPE } from '@/types'
import { CryptoUtils } from '@/utils/CryptoUtils'
import type { KnownWallets } from '../creation/createDevice'
import { importErrorText, readImport } from './readImport'

const WORDS = DEVNET_PHRASE.split(' ')
const KEY = '7a28b5ba57c53603b0b07b56bba752f7784bf506fa95edc395f5cf6c7514fe9d'
const ADDRESS = '0x008aeeda4d805471df9b2a5b0f38a0c3bcba786b'
/**
 * The low scrypt cost (N of 1024) keeps the encryption and each decryption quick. The password
 * contains a blank, so trimming it would make the test below fail.
 */
const KEYSTORE = await encryptKeystoreJson({ address: ADDRESS, privateKey: `0x${KEY}` }, 'pass word', {
  scrypt: { N: 1024, r: 8, p: 1 },
})
const NOTHING: KnownWallets = { devices: [], accounts: [] }

/** What a press on "Verify" comes to. */
const verify = (
  text: string,
  { password, known = NOTHING }: { password?: string; known?: KnownWallets } = {},
) =>
  readImport(
    {
      text,
      importType: CryptoUtils.determineKeyImportType(text),
      derivationPath: DerivationPath.QSK,
      password,
    },
    known,
  ).catch(importErrorText)

it.each([
  ['as it was made', DEVNET_PHRASE],
  ['in capitals with commas', WORDS.join(', ').toUpperCase()],
  ['in lines with numbers of blanks', `\n ${WORDS.join('  \n\t')} \n`],
])('takes a phrase %s', async (_, text) => {
  // Case, commas and line breaks must all come down to the same list of words.
  expect(await verify(text)).toMatchObject({ importMnemonic: WORDS, importType: IMPORT_TYPE.MNEMONIC })
})

it.each([KEY, `0x${KEY}`, ` ${KEY.toUpperCase()}\n`])('takes the private key "%s"', async text => {
  // Only the blanks around the key go: capitals and a leading 0x stay as they were typed.
  expect(await verify(text)).toMatchObject({ privateKey: text.trim(), importType: IMPORT_TYPE.PRIVATE_KEY })
})

it('takes a keystore file with its password, and a private key that is in it only once', async () => {
  // The key comes out without 0x, although the file was made from one that had it.
  expect(await verify(KEYSTORE, { password: 'pass word' })).toMatchObject({
    privateKey: KEY,
    importType: IMPORT_TYPE.KEYSTORE_FILE,
  })
  const known = { devices: [], accounts: [account(ADDRESS.slice(2), ADDRESS.slice(2))] }
  // The same file and password now fail, because the address is among the known accounts.
  expect(await verify(KEYSTORE, { password: 'pass word', known })).toBe('ERROR_IMPORT_ADDRESS_EXISTS')
})

// The wrong word case drops the first word and appends another, so the count stays right and only
// the content is wrong.
it.each([
  ['a wrong password', KEYSTORE, 'ERROR_INCORRECT_PASSWORD'],
  ['nothing', '', 'ERROR_INVALID_IMPORT_DATA'],
  ['a phrase with a wrong word', [...WORDS.slice(1), 'zoo'].join(' '), 'ERROR_INVALID_IMPORT_DATA'],
  ['a phrase that lacks a word', WORDS.slice(1).join(' '), 'ERROR_INVALID_IMPORT_DATA'],
  ['a key of zeros', '0'.repeat(64), 'ERROR_INVALID_IMPORT_DATA'],
  ['a file that is none', '{"version":3}', 'ERROR_INVALID_IMPORT_DATA'],
  ['a file that this program can’t open', KEYSTORE.replace('"scrypt"', '"other"'), 'ERROR_IMPORT_GENERIC'],
])('tells what is wrong with %s', async (_, text, error) => {
  // The wrong password matters only for the keystore rows; the other texts fail without its being
  // used.
  expect(await verify(text, { password: 'wrong' })).toBe(error)
})
