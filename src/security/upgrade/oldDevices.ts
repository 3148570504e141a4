import { DEVICE_TYPE, type Device, type WalletSecret } from '@/types'
import { CryptoUtils_Legacy } from '@/utils/CryptoUtils_Legacy'
import { openMember } from '../rootEntry'
import { isWalletSecret } from '../WalletEncryptionKeyHelper'
import type { OldWallet } from './openOldWallet'

export const DEVICES = 'devices'

export interface OldDevice {
  device: Device
  /** Absent for a hardware wallet, and where it can't be read. */
  secret?: WalletSecret
}

/** No other slice is read: a damaged one must not shut the user out of the wallets. */
export function readOldDevices({ root, keys }: OldWallet): OldDevice[] {
  if (!(DEVICES in root)) return []
  const devices = openMember(root[DEVICES], keys.storage.stateKey)
  if (!Array.isArray(devices)) throw new Error('The stored list of wallets is unreadable')
  return devices.map((device: Device) => ({ device, secret: openSecret(device, keys.wallet.walletKey) }))
}

function openSecret({ type, wallet }: Device, walletKey: string): WalletSecret | undefined {
  if (type === DEVICE_TYPE.LEDGER || !wallet) return undefined
  try {
    const secret = CryptoUtils_Legacy.decrypt(wallet, walletKey)
    return isWalletSecret(secret) ? secret : undefined
  } catch {
    return undefined
  }
}
