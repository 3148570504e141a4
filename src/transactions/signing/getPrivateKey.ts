/*
 * Turns an opened wallet secret into one account's private key. The key is derived or decoded
 * first, and leaves here only once its address matches the account's.
 */
import { address } from '@/chainkit/address'
import { HDNode } from '@/chainkit/hdNode'
import { hexToBytes } from '@/chainkit/hex'
import { type Account, DerivationPath, type WalletSecret } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

type Secret = Pick<WalletSecret, 'mnemonic' | 'privateKey' | 'derivationPath'>

async function derive(secret: Secret, index: number): Promise<Uint8Array> {
  // A mnemonic wins when both are present. The index counts only here: an imported key serves a
  // single account, whatever index that has.
  if (secret.mnemonic) {
    const root = await HDNode.fromMnemonic(secret.mnemonic, secret.derivationPath ?? DerivationPath.QSK)
    return root.derive(index).privateKey
  }
  if (secret.privateKey) return hexToBytes(secret.privateKey)
  throw new Error('Either mnemonic or privateKey must be provided')
}

/** The account's 32-byte key. */
export async function getPrivateKey(
  secret: Secret,
  account: Pick<Account, 'address' | 'index'>,
): Promise<Uint8Array> {
  const key = await derive(secret, account.index)
  // A signature of another account would spend that one's money.
  if (!AddressUtils.compareAddresses(address.fromPrivateKey(key), account.address)) {
    // A wrong derivation path or index ends here too, since it yields a valid key of some other
    // address.
    throw new Error('The wallet does not hold the key of this account')
  }
  return key
}
