/*
 * Gathers the folder's ciphers, keystore reader, recognition of secrets, public key conversion and
 * random helpers into one object for callers to import.
 */
import { determineKeyImportType, mnemonicStringToArray } from './importType'
import { decryptKeystoreFile } from './keystore'
import { random, shuffleArray } from './random'
import { decryptState, encryptState } from './stateCipher'
import { decrypt, encrypt } from './walletCipher'
import { hdNodeFromXPub, xPubFromHdNode } from './xPub'

export const CryptoUtils = {
  encrypt,
  decrypt,
  encryptState,
  decryptState,
  decryptKeystoreFile,
  mnemonicStringToArray,
  determineKeyImportType,
  xPubFromHdNode,
  hdNodeFromXPub,
  random,
  shuffleArray,
}
