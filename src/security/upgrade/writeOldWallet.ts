/*
 * Builds a complete old wallet from fresh random keys: one seals each wallet's secret, the other
 * the state that lists the devices. The keys go to the keychain, sealed under the PIN or as
 * protected plain records. They are not returned, so a caller reaches them again only through the
 * keychain.
 */
import { encryptText } from '@/platform/aesCbc'
import type { KeyValueStore } from '@/platform/keyValueStore'
import { type Device, SecurityLevelType, type WalletSecret } from '@/types'
import { HexUtils } from '@/utils/HexUtils'
import { PasswordUtils } from '@/utils/PasswordUtils'
import { KEYCHAIN_ITEMS, type PlatformKeychain } from '../Keychain'
import { encodeRootEntry, ROOT_ENTRY } from '../rootEntry'

interface Phone {
  keychain: Pick<PlatformKeychain, 'set'>
  openStore: (id?: string) => KeyValueStore
}

export interface OldWalletContent {
  /** Behind biometrics without one. */
  pinCode?: string
  wallets: { device: Device; secret?: WalletSecret }[]
  /** What else the state holds. */
  slices?: Record<string, unknown>
}

/**
 * Opening the text again takes the same password and the same salt. The key records are sealed
 * with the salt, the wallet secrets below without one.
 */
const seal = (value: unknown, password: string, salt?: string): string =>
  encryptText(JSON.stringify(value), PasswordUtils.hash(password, salt), PasswordUtils.getIV())

/** For tests and for the gallery: puts a wallet on the phone as the previous storage scheme left it. */
export async function writeOldWallet(
  { keychain, openStore }: Phone,
  { pinCode, wallets, slices }: OldWalletContent,
): Promise<void> {
  const salt = HexUtils.generateRandom(256)
  const walletKey = HexUtils.generateRandom(256)
  const stateKey = HexUtils.generateRandom(256)
  const storage = { stateKey, images: 'aa', metadata: 'bb' }
  await keychain.set(KEYCHAIN_ITEMS.SALT, salt)
  if (pinCode) {
    await keychain.set(KEYCHAIN_ITEMS.WALLET_PIN, seal({ walletKey }, pinCode, salt))
    await keychain.set(KEYCHAIN_ITEMS.STORAGE_PIN, seal(storage, pinCode, salt))
  } else {
    const options = { isProtected: true }
    await keychain.set(KEYCHAIN_ITEMS.WALLET_BIOMETRIC, JSON.stringify({ walletKey }), options)
    await keychain.set(KEYCHAIN_ITEMS.STORAGE_BIOMETRIC, JSON.stringify(storage), options)
  }
  const method = pinCode ? SecurityLevelType.SECRET : SecurityLevelType.BIOMETRIC
  openStore('SecurityStore').set('SECURITY_CONFIG_KEY', method)
  // A device without a secret keeps the wallet text it came with, so a caller can pass '00' there
  // to plant one that doesn't open.
  const devices = wallets.map(({ device, secret }) => ({
    ...device,
    wallet: secret ? seal(secret, walletKey) : device.wallet,
  }))
  // Since devices comes last, it replaces a slice of that name.
  openStore('user_encrypted_storage').set(ROOT_ENTRY, encodeRootEntry({ ...slices, devices }, stateKey))
}
