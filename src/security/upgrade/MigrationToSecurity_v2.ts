/*
 * Reads the phrases out of a wallet in the old storage scheme: it opens the wallet, decodes the
 * device list and keeps the mnemonic devices with whatever phrase could be decrypted.
 */
import { DEVICE_TYPE, type Device } from '@/types'
import type { ApplicationSecurityDependencies } from '../ApplicationSecurityDependencies'
import { readOldDevices } from './oldDevices'
import { openOldWallet } from './openOldWallet'

export type OldLocalWallet = Pick<Device, 'rootAddress' | 'alias' | 'type' | 'derivationPath'> & {
  /** Absent when it can't be read. */
  mnemonic?: string[]
}

export interface OldPhrases {
  isOnlyLedger: boolean
  inOnlyPrivateKey: boolean
  localWallets: OldLocalWallet[]
}

export const MigrationToSecurity_v2 = {
  /** The phrases of a wallet that isn't upgraded yet; fails when none of them can be read. Writes nothing. */
  async getMnemonicsFromStorage(
    dependencies: ApplicationSecurityDependencies,
    pinCode?: string,
  ): Promise<OldPhrases> {
    const devices = readOldDevices(await openOldWallet(dependencies, pinCode))
    const phrases = devices.filter(({ device }) => device.type === DEVICE_TYPE.LOCAL_MNEMONIC)
    // One readable phrase is enough: of three wallets with one unreadable, all three are returned,
    // that one without `mnemonic`. Having no mnemonic wallets at all is no failure.
    if (phrases.length > 0 && !phrases.some(({ secret }) => secret?.mnemonic)) {
      throw new Error('No phrase can be read')
    }
    // True only for a single device: two Ledger entries give false, and so does an empty list.
    const isOnly = (type: DEVICE_TYPE) => devices.length === 1 && devices[0]?.device.type === type
    return {
      isOnlyLedger: isOnly(DEVICE_TYPE.LEDGER),
      inOnlyPrivateKey: isOnly(DEVICE_TYPE.LOCAL_PRIVATE_KEY),
      localWallets: phrases.map(({ device: { rootAddress, alias, type, derivationPath }, secret }) => ({
        rootAddress,
        alias,
        type,
        derivationPath,
        mnemonic: secret?.mnemonic,
      })),
    }
  },
}
