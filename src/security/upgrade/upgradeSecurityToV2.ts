import { DEVICE_TYPE, type Device } from '@/types'
import type { ApplicationSecurityDependencies } from '../ApplicationSecurityDependencies'
import { KEYCHAIN_ITEMS } from '../Keychain'
import { prune } from '../moveState'
import { openMember, ROOT_ENTRY, sealMember } from '../rootEntry'
import type { StorageKeys } from '../StorageEncryptionKeyHelper'
import { DEVICES, type OldDevice, readOldDevices } from './oldDevices'
import { openOldWallet } from './openOldWallet'

type Dependencies = ApplicationSecurityDependencies

/**
 * Moves a wallet of the previous storage scheme into the present one, under the same keys. The old state goes
 * last: a kill before that leaves it to the next attempt, which accepts whatever form the keys have by then.
 */
export async function upgradeSecurityToV2(
  dependencies: Dependencies,
  pinCode?: string,
): Promise<StorageKeys> {
  const { keychain, walletKeys, storageKeys, cipher, stores, ensureSaltAndIV } = dependencies
  const old = await openOldWallet(dependencies, pinCode)
  const { wallet, storage } = old.keys
  const devices = readOldDevices(old)
  await ensureSaltAndIV({ isBesideOldWallet: true })

  const upgraded = await sealAgain(devices, secret => cipher.encrypt(secret, wallet.walletKey))
  const sealed = `"${sealMember(upgraded, storage.stateKey)}"`
  const root = JSON.stringify(DEVICES in old.root ? { ...old.root, [DEVICES]: sealed } : old.root)
  prune(stores.wallet)
  stores.wallet.set(ROOT_ENTRY, root)
  const isWhole = stores.wallet.getString(ROOT_ENTRY) === root
  if (!isWhole || JSON.stringify(openMember(sealed, storage.stateKey)) !== JSON.stringify(upgraded)) {
    throw new Error('The upgraded state does not read back')
  }

  // Behind biometrics the key records have the same form in both schemes.
  if (pinCode) {
    // A write deletes the old item first: one that may be the only holder of the keys stays as it is.
    if (!old.isFromBackup) {
      const value = await cipher.encrypt({ wallet, storage }, pinCode)
      await keychain.set({ key: KEYCHAIN_ITEMS.BACKUP, value })
    }
    await walletKeys.set(wallet, pinCode)
    await storageKeys.set(storage, pinCode)
  }
  // Left behind in its old form, it would make the next unlock refuse the right PIN.
  await keychain.deleteItem({ key: KEYCHAIN_ITEMS.BACKUP })
  prune(stores.previous)
  return storage
}

/** Hardware wallets first. A wallet that doesn't open stays as it is, as long as another one does. */
async function sealAgain(
  devices: OldDevice[],
  seal: (secret: NonNullable<OldDevice['secret']>) => Promise<string>,
): Promise<Device[]> {
  const hardware: Device[] = []
  const others: Device[] = []
  for (const { device, secret } of devices) {
    if (device.type === DEVICE_TYPE.LEDGER) hardware.push(device)
    else others.push(secret ? { ...device, wallet: await seal(secret), isMigrated: true } : device)
  }
  if (others.some(({ wallet }) => wallet) && !others.some(({ isMigrated }) => isMigrated)) {
    throw new Error('No wallet opens')
  }
  return [...hardware, ...others]
}
