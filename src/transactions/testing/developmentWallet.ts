/*
 * Derives a whole wallet in memory from one phrase: a device record, accounts by index and the
 * decrypt function that fits them. The secret goes into the device as JSON and comes back by
 * parsing, so no PIN is asked.
 */
import { HDNodeWallet } from 'ethers'
import { type AccountWithDevice, DEVICE_TYPE, DerivationPath, type Device, type WalletSecret } from '@/types'

/** For tests: a recovery-phrase wallet whose "encrypted" secret is its plain text. */
export function developmentWallet(phrase: string) {
  const parent = HDNodeWallet.fromPhrase(phrase, undefined, DerivationPath.QSK)
  const rootAddress = parent.deriveChild(0).address
  const secret: WalletSecret = { mnemonic: phrase.split(' '), nonce: '', rootAddress }
  const device: Device = {
    rootAddress,
    alias: 'Wallet 1',
    type: DEVICE_TYPE.LOCAL_MNEMONIC,
    index: 0,
    position: 0,
    wallet: JSON.stringify(secret),
  }
  return {
    device,
    // Index 0 gives the address of `rootAddress` again, but in lower case, where ethers gives
    // mixed case.
    accountAt: (index: number): AccountWithDevice => ({
      address: parent.deriveChild(index).address.toLowerCase(),
      alias: `Account ${index + 1}`,
      rootAddress,
      index,
      visible: true,
      device,
    }),
    decryptWallet: async (wallet: string): Promise<WalletSecret> => JSON.parse(wallet),
  }
}
