/** Stored in every wallet record and in backups: the values never change. */
export enum DEVICE_TYPE {
  LOCAL_MNEMONIC = 'local-mnemonic',
  LOCAL_PRIVATE_KEY = 'local-private-key',
  LOCAL_WATCHED = 'local-watched',
  LEDGER = 'ledger',
}

export enum DerivationPath {
  QSK = "m/44'/818'/0'/0",
  ETH = "m/44'/60'/0'/0",
}

export enum IMPORT_TYPE {
  MNEMONIC = 'MNEMONIC',
  PRIVATE_KEY = 'PRIVATE_KEY',
  KEYSTORE_FILE = 'KEYSTORE_FILE',
  UNKNOWN = 'UNKNOWN',
  ICLOUD = 'ICLOUD',
  GOOGLE_DRIVE = 'GOOGLE_DRIVE',
}

/** Thrown as error messages; some reach the user as they stand. */
export enum DEVICE_CREATION_ERRORS {
  ADDRESS_EXISTS = 'This wallet already exists',
  INCORRECT_PASSWORD = 'Incorrect password',
  INVALID_IMPORT_DATA = 'Invalid import data',
  UNKNOWN_ERROR = 'The wallet could not be created',
}

/** Extended public key of a wallet's node: account n is its child n. */
export interface XPub {
  publicKey: string
  chainCode: string
}

/** Plaintext of `Device.wallet`. Lives only inside the operation that needs it. */
export interface WalletSecret {
  mnemonic?: string[]
  privateKey?: string
  nonce: string
  rootAddress: string
  derivationPath?: DerivationPath
}

export interface Device {
  rootAddress: string
  alias: string
  type: DEVICE_TYPE
  index: number
  position: number
  xPub?: XPub
  derivationPath?: DerivationPath
  deviceId?: string
  /** The encrypted `WalletSecret`; local wallets only. */
  wallet?: string
  isBuckedUp?: boolean
  isBackedUpManual?: boolean
  lastBackupDate?: string
  isMigrated?: boolean
}

export interface Account {
  address: string
  alias: string
  rootAddress: string
  /** -1 for private-key and watch-only accounts. */
  index: number
  visible: boolean
  qnsName?: string
  hasAttemptedClaim?: boolean
  type?: DEVICE_TYPE.LOCAL_WATCHED
}

export type WatchedAccount = Account & { type: DEVICE_TYPE.LOCAL_WATCHED }

/** Watch-only accounts carry no device. */
export type AccountWithDevice = Account & { device?: Device }

export interface NewLedgerDevice {
  deviceId: string
  rootAccount: XPub & { address: string }
  alias: string
  accounts: number[]
}
