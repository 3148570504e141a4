import { mnemonic as phrases } from '@/chainkit/mnemonic'
import { i18n } from '@/i18n'
import { getNextDeviceIndex } from '@/store/actions/deviceActions'
import {
  type Account,
  DEVICE_CREATION_ERRORS,
  type DerivationPath,
  type Device,
  type IMPORT_TYPE,
  type NewLedgerDevice,
} from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { DeviceUtils, type NewDevice } from '@/utils/DeviceUtils'

/** What a local wallet is made from. A private key goes before a phrase; with neither, a new phrase is made. */
export interface LocalWalletRequest {
  importMnemonic?: string[]
  privateKey?: string
  derivationPath: DerivationPath
  /** Absent for a new wallet. */
  importType?: IMPORT_TYPE
}

/** What the user holds already. */
export interface KnownWallets {
  devices: Device[]
  /** Watch-only ones included. */
  accounts: Account[]
}

const { compareAddresses, getAddressFromXPub } = AddressUtils

/** What is held already, in whichever wallet, would show the same money twice. */
function verifyAreNew(addresses: string[], { devices, accounts }: KnownWallets): void {
  const taken = [...devices.map(({ rootAddress }) => rootAddress), ...accounts.map(({ address }) => address)]
  if (addresses.some(address => taken.some(other => compareAddresses(address, other)))) {
    throw new Error(DEVICE_CREATION_ERRORS.ADDRESS_EXISTS)
  }
}

export function verifyDeviceDoesntExist(device: Device, known: KnownWallets): void {
  const first = device.xPub ? [getAddressFromXPub(device.xPub, 0)] : []
  verifyAreNew([device.rootAddress, ...first], known)
}

/** Neither the device nor a chosen account may be there, not even as one that is only watched. */
export function verifyLedgerDoesntExist(
  { rootAccount, accounts }: NewLedgerDevice,
  known: KnownWallets,
): void {
  verifyAreNew([rootAccount.address, ...accounts.map(index => getAddressFromXPub(rootAccount, index))], known)
}

/** The records of an imported wallet, or of a new one. Fails for a duplicate, and for a wrong phrase or key. */
export async function createDevice(
  { importMnemonic, privateKey, derivationPath, importType }: LocalWalletRequest,
  known: KnownWallets,
): Promise<NewDevice> {
  const index = getNextDeviceIndex(known.devices)
  // In English whatever the interface language: the names of the accounts depend on it.
  const alias = `${i18n().en.WALLET_LABEL_WALLET()} ${index + 1}`
  const words = importMnemonic?.length ? importMnemonic : phrases.generate()
  const created = privateKey
    ? DeviceUtils.generateDeviceForPrivateKey(privateKey, index, alias)
    : await DeviceUtils.generateDeviceForMnemonic(words, index, alias, derivationPath, importType)
  verifyDeviceDoesntExist(created.device, known)
  return created
}

/** Fails exactly when importing would. */
export async function checkCanImportDevice(
  request: Omit<LocalWalletRequest, 'importType'>,
  known: KnownWallets,
): Promise<void> {
  if (!request.privateKey && !request.importMnemonic?.length) {
    throw new Error(DEVICE_CREATION_ERRORS.INVALID_IMPORT_DATA)
  }
  await createDevice(request, known)
}
