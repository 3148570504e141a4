/*
 * Signs hashes and typed data with the key of a local account. Both ways go through openKey, which
 * checks the device, has the wallet decrypted and leaves the address check to getPrivateKey. An
 * account without a device gives undefined, and whatever else stands in the way throws.
 */
import { secp256k1 } from '@/chainkit/secp256k1'
import { type TypedDataDomain, type TypedDataTypes, typedData as typedDataKit } from '@/chainkit/typedData'
import { type AccountWithDevice, DEVICE_TYPE, type WalletSecret } from '@/types'
import { getPrivateKey } from './getPrivateKey'

export interface TypedData {
  domain: TypedDataDomain
  /** Without the domain's own type. */
  types: TypedDataTypes
  value: Record<string, unknown>
}

type DecryptWallet = (encryptedWallet: string) => Promise<WalletSecret>

/**
 * The checks on the device come before decryptWallet, so that nobody is asked for a PIN in vain.
 */
async function openKey({ device, ...account }: AccountWithDevice, decryptWallet: DecryptWallet) {
  if (!device) return undefined
  if (device.type === DEVICE_TYPE.LEDGER) throw new Error('Ledger devices not supported in this hook')
  if (!device.wallet) throw new Error("The device doesn't have a wallet")
  const secret = await decryptWallet(device.wallet)
  if (!secret.mnemonic && !secret.privateKey) {
    throw new Error("Wallet doesn't have a mnemonic or a private key")
  }
  // Compared with undefined because 0 is a valid index. A bare private key needs none.
  if (secret.mnemonic && account.index === undefined) throw new Error('signatureAccount index is empty')
  return getPrivateKey(secret, account)
}

/** Signs the 32-byte hash as it stands. Nothing for a watch-only account. */
export async function signMessage(
  hash: Uint8Array,
  account: AccountWithDevice,
  decryptWallet: DecryptWallet,
): Promise<Uint8Array | undefined> {
  const key = await openKey(account, decryptWallet)
  // Hands on the undefined of a watch-only account instead of signing.
  return key && secp256k1.sign(hash, key)
}

/** By EIP-712, as 0x text. Nothing for a watch-only account. */
export async function signTypedData(
  { domain, types, value }: TypedData,
  account: AccountWithDevice,
  decryptWallet: DecryptWallet,
): Promise<string | undefined> {
  const key = await openKey(account, decryptWallet)
  return key && typedDataKit.sign(key, domain, types, value)
}
