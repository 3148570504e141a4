import { HDNode } from '@/chainkit/hdNode'
import { getDeviceMemory } from '@/platform/deviceInfo'
import { DEVICE_TYPE, DerivationPath, type Device, IMPORT_TYPE, type WalletSecret } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { xPubFromHdNode } from '@/utils/CryptoUtils/xPub'
import { HexUtils } from '@/utils/HexUtils'

/** A new local wallet: its record, and the secret that belongs into the record once it is encrypted. */
export interface NewDevice {
  wallet: WalletSecret
  device: Device
}

const NONCE_SIZE = 256

/** Fails for an invalid phrase or path. */
async function generateDeviceForMnemonic(
  words: string[],
  index: number,
  alias: string,
  derivationPath = DerivationPath.QSK,
  importType?: IMPORT_TYPE,
): Promise<NewDevice> {
  const node = await HDNode.fromMnemonic(words, derivationPath)
  const rootAddress = node.address
  const isFromCloud = importType === IMPORT_TYPE.ICLOUD || importType === IMPORT_TYPE.GOOGLE_DRIVE
  return {
    wallet: {
      mnemonic: words,
      nonce: HexUtils.generateRandom(NONCE_SIZE),
      rootAddress,
      derivationPath,
    },
    device: {
      alias,
      xPub: xPubFromHdNode(node),
      rootAddress,
      type: DEVICE_TYPE.LOCAL_MNEMONIC,
      index,
      position: 0,
      derivationPath,
      // Whoever typed the phrase in has it written down.
      isBackedUpManual: importType !== undefined && !isFromCloud,
      isBuckedUp: isFromCloud,
    },
  }
}

/** Takes the key in either letter case, with or without "0x"; fails when it is none. */
function generateDeviceForPrivateKey(key: string, index: number, alias: string): NewDevice {
  const typed = key.trim()
  const rootAddress = HexUtils.normalize(AddressUtils.getAddressFromPrivateKey(typed))
  return {
    wallet: {
      privateKey: HexUtils.normalize(typed),
      nonce: HexUtils.generateRandom(NONCE_SIZE),
      rootAddress,
    },
    device: {
      alias,
      rootAddress,
      type: DEVICE_TYPE.LOCAL_PRIVATE_KEY,
      index,
      position: 0,
      isBackedUpManual: true,
    },
  }
}

function bytesToGigabytes(bytes: number): number {
  if (typeof bytes !== 'number' || Number.isNaN(bytes)) {
    throw new Error('Input must be a number : [bytesToGigabytes]')
  }
  return bytes / 1024 ** 3
}

/** Whether screen animations are better left out. */
async function isSlowDevice(): Promise<boolean> {
  const { isLowRam, applicationLimit, total } = await getDeviceMemory()
  return isLowRam || bytesToGigabytes(applicationLimit) < 0.3 || bytesToGigabytes(total) < 5.5
}

export const DeviceUtils = { generateDeviceForMnemonic, generateDeviceForPrivateKey, isSlowDevice }
