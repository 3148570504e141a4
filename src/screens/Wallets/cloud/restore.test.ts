/*
 * Takes a phrase through a whole backup and restore: it is encrypted and saved to the cloud store,
 * read back, opened by password, and made into a wallet again. The wallet counts as the same when
 * its root address and its first account's address match those from before the backup.
 */
import { afterAll, expect, it, vi } from 'vitest'
import { createCloudStore } from '@/components/Cloud/CloudStore'
import { openCloud } from '@/components/Cloud/openCloud'
import { DEVNET_PHRASE } from '@/constants/devnet'
import { browserDevice } from '@/platform/browser/device'
import { DerivationPath } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { CryptoUtils } from '@/utils/CryptoUtils'
import { DeviceUtils } from '@/utils/DeviceUtils'
import { PasswordUtils } from '@/utils/PasswordUtils'
import { createDevice } from '../creation/createDevice'
import { openBackup } from './openBackup'

/**
 * Hoisted so that it runs before the imports of this file are evaluated.
 */
const localnet = await vi.hoisted(async () => (await import('../../../../localnet/connectApp')).connectApp())
afterAll(() => localnet.stop())

// No screen of the Android app leads here yet.
it('a backup in Google Drive gives the same wallet, under its password alone', async () => {
  Object.assign(browserDevice, { platform: 'android', cloudAccount: 'owner' })
  const words = DEVNET_PHRASE.split(' ')
  const { device } = await DeviceUtils.generateDeviceForMnemonic(words, 0, 'Mine', DerivationPath.QSK)
  const firstAccountAddress = AddressUtils.getAddressFromXPub(device.xPub!, 0)
  // Both are stored with the entry, and the same values must come back for the phrase to decrypt.
  const [salt, iv] = ['ab'.repeat(32), PasswordUtils.getRandomIV(16)]
  const cloud = createCloudStore(await openCloud(), () => {})
  await cloud.saveWalletToCloud({
    mnemonic: await CryptoUtils.encrypt(words, 'correct', salt, iv),
    _rootAddress: device.rootAddress,
    deviceType: device.type,
    firstAccountAddress,
    salt,
    iv,
    derivationPath: DerivationPath.QSK,
  })

  const [found] = await cloud.getAllWalletFromCloud()
  if (!found?.salt || !found.iv) throw new Error('The backup is not whole')
  await expect(openBackup(found, 'wrong', found.salt, found.iv)).rejects.toThrow()
  const importMnemonic = await openBackup(found, 'correct', found.salt, found.iv)
  // With nothing held already, `createDevice` can't refuse the phrase as a duplicate.
  const known = { devices: [], accounts: [] }
  const restored = await createDevice({ importMnemonic, derivationPath: found.derivationPath }, known)
  expect(restored.device.rootAddress).toBe(device.rootAddress)
  // Compared with the address read from the backup, so this covers the stored entry as well as the
  // derivation.
  expect(AddressUtils.getAddressFromXPub(restored.device.xPub!, 0)).toBe(found.firstAccountAddress)
})
