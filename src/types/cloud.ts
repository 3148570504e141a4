import type { DEVICE_TYPE, DerivationPath } from './wallet'

/** What is stored in the cloud for one wallet. The secret is encrypted under a password of the user's. */
export interface CloudWalletBackup {
  /** The encrypted secret. */
  mnemonic: string
  _rootAddress: string
  deviceType: DEVICE_TYPE
  firstAccountAddress: string
  salt: string
  iv: Uint8Array
  derivationPath: DerivationPath
}

/** A backup as the cloud gives it back. */
export interface CloudWalletEntry {
  rootAddress: string
  /** The encrypted secret. */
  data: string
  firstAccountAddress: string
  derivationPath: DerivationPath
  /** In seconds, perhaps with a fraction. */
  creationDate: number
  /** Google Drive only: iCloud keeps both in records of their own. */
  salt?: string
  /** Base64. */
  iv?: string
}
