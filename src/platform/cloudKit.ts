import { requireNativeModule } from 'expo'

/** iCloud's records, keyed by a wallet's root address. Failures carry a code; answers still have to be read. */
export interface CloudKitManager {
  checkCloudKitAvailability(): Promise<boolean>
  /** Each of the three answers true once its record is stored, in place of an older one. */
  saveToCloudKit(
    rootAddress: string,
    mnemonic: string,
    deviceType: string,
    firstAccountAddress: string,
    derivationPath: string,
  ): Promise<boolean>
  saveSalt(rootAddress: string, salt: string): Promise<boolean>
  saveIV(rootAddress: string, iv: string): Promise<boolean>
  getAllFromCloudKit(): Promise<unknown>
  /** Null when there is none. */
  getWallet(rootAddress: string): Promise<unknown>
  getSalt(rootAddress: string): Promise<unknown>
  getIV(rootAddress: string): Promise<unknown>
  /** Each of the three answers true once its record is gone, or never was. */
  deleteWallet(rootAddress: string): Promise<boolean>
  deleteSalt(rootAddress: string): Promise<boolean>
  deleteIV(rootAddress: string): Promise<boolean>
}

/** On an iPhone only. */
export const openCloudKit = (): CloudKitManager => requireNativeModule<CloudKitManager>('CloudKitManager')
