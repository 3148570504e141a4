import { ctr } from '@noble/ciphers/aes.js'
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js'
import { address } from '@/chainkit/address'
import { keccak256 } from '@/chainkit/hash'
import { Keystore } from '@/chainkit/keystore'
import { type ScryptOptions, scrypt } from '@/platform/nativeCrypto'
import { DEVICE_CREATION_ERRORS, ERROR_EVENTS } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { error } from '@/utils/logger'
import { readInteger, readText } from './keystoreFields'

/** The key for the cipher, then the one for the check value. */
const USED_KEY_LENGTH = 64

/**
 * The private key of a keystore file of version 3, as hexadecimal text without prefix. A wrong password
 * fails with the message `DEVICE_CREATION_ERRORS.INCORRECT_PASSWORD`.
 */
export async function decryptKeystoreFile(keystore: unknown, password: string): Promise<string> {
  try {
    return await openKeystore(typeof keystore === 'string' ? JSON.parse(keystore) : keystore, password)
  } catch (failure) {
    // The failure's own message stays out of the log: it can quote the file.
    error(ERROR_EVENTS.ENCRYPTION, 'Could not open a keystore file')
    throw failure
  }
}

async function openKeystore(record: unknown, password: string): Promise<string> {
  if (!Keystore.wellFormed(record)) throw new Error('Invalid keystore')
  if (readInteger(record, 'version') !== 3) throw new Error('invalid JSON wallet')

  const salt = readBytes(record, 'crypto/kdfparams/salt')
  const derived = await scrypt(utf8ToBytes(password), salt, readCost(record))
  const ciphertext = readBytes(record, 'crypto/ciphertext')
  const mac = bytesToHex(keccak256(concatBytes(derived.slice(16, 32), ciphertext)))
  if (mac !== readText(record, 'crypto/mac').toLowerCase()) {
    throw new Error(DEVICE_CREATION_ERRORS.INCORRECT_PASSWORD)
  }

  if (readText(record, 'crypto/cipher') !== 'aes-128-ctr') {
    throw Object.assign(new Error('unsupported cipher'), {
      code: 'UNSUPPORTED_OPERATION',
      operation: 'decrypt',
    })
  }
  const iv = readBytes(record, 'crypto/cipherparams/iv')
  const privateKey = ctr(derived.slice(0, 16), iv).decrypt(ciphertext)
  const expected = readText(record, 'address')
  if (expected && !isAddressOf(expected, privateKey)) throw new Error('address mismatch')
  return bytesToHex(privateKey)
}

const readBytes = (record: unknown, path: string): Uint8Array =>
  hexToBytes(HexUtils.removePrefix(readText(record, path)))

const isAddressOf = (text: string, privateKey: Uint8Array): boolean =>
  HexUtils.compare(text, address.fromPrivateKey(privateKey))

/**
 * A file can ask for hours of work, or more memory than there is. Wallets ask for half of this at most: N 262,144 with
 * r 8.
 */
const LARGEST_COST = 2 ** 22

function readCost(record: unknown): ScryptOptions {
  if (readText(record, 'crypto/kdf').toLowerCase() !== 'scrypt') throw new Error('Error computing KDF key')
  const [N, r, p, dkLen] = ['n', 'r', 'p', 'dklen'].map(name =>
    readInteger(record, `crypto/kdfparams/${name}`),
  )
  if (!(N > 0 && r > 0 && p > 0)) throw invalidParameter('kdf', 'scrypt')
  if (!Number.isInteger(Math.log2(N))) throw invalidParameter('N', N)
  if (N * r > LARGEST_COST || N * r * p > LARGEST_COST) throw invalidParameter('kdf', 'scrypt')
  if (dkLen !== 32) throw invalidParameter('dklen', dkLen)
  return { N, r, p, dkLen: USED_KEY_LENGTH }
}

const invalidParameter = (argument: string, value: unknown): Error =>
  Object.assign(new Error('invalid key-derivation function parameters'), { argument, value })
