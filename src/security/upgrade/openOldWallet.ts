import { CryptoUtils_Legacy } from '@/utils/CryptoUtils_Legacy'
import type { ApplicationSecurityDependencies } from '../ApplicationSecurityDependencies'
import { KEYCHAIN_ITEMS } from '../Keychain'
import { MissingKeyError } from '../MissingKeyError'
import { openMember, ROOT_ENTRY } from '../rootEntry'
import { isKeyBackup, type KeyBackup } from '../SecurityUpgradeBackup'
import { isStorageKeys } from '../StorageEncryptionKeyHelper'
import { isWalletKeyRecord } from '../WalletEncryptionKeyHelper'

interface FoundKeys {
  keys: KeyBackup
  /** The backup item may be the only one that holds them. */
  isFromBackup: boolean
}

/** A wallet of the previous storage scheme: its keys, and its stored state with the slices as they stand. */
export interface OldWallet extends FoundKeys {
  root: Record<string, unknown>
}

type Dependencies = ApplicationSecurityDependencies

export class WrongPinError extends Error {
  override name = 'WrongPinError'
}

/**
 * Without a PIN the system asks the owner. An upgrade that was cut short leaves key records in either form,
 * or only in the backup item, which may also be that of an earlier wallet: the keys that open the state count.
 */
export async function openOldWallet(dependencies: Dependencies, pinCode?: string): Promise<OldWallet> {
  const root = readRoot(dependencies.stores.previous.getString(ROOT_ENTRY))
  const all = pinCode ? await findKeys(dependencies, pinCode) : [await readProtectedKeys(dependencies)]
  const found = all.find(({ keys }) => opensState(root, keys.storage.stateKey))
  if (found) return { ...found, root }
  throw pinCode ? new WrongPinError('The PIN opens no keys') : new Error('The keys do not open the state')
}

function readRoot(text = ''): Record<string, unknown> {
  const root: unknown = JSON.parse(text)
  if (typeof root !== 'object' || root === null) throw new Error('The stored state is no record of slices')
  return { ...root }
}

/** One damaged slice says nothing about the key. */
const opensState = (root: Record<string, unknown>, stateKey: string): boolean =>
  Object.values(root).some(stored => {
    try {
      openMember(stored, stateKey)
      return true
    } catch {
      return false
    }
  })

const readProtectedKeys = async ({ walletKeys, storageKeys }: Dependencies): Promise<FoundKeys> => ({
  keys: { wallet: await walletKeys.get(), storage: await storageKeys.get() },
  isFromBackup: false,
})

async function findKeys(
  { keychain, cipher, getSaltAndIV }: Dependencies,
  pinCode: string,
): Promise<FoundKeys[]> {
  const salt =
    (await keychain.get({ key: KEYCHAIN_ITEMS.SALT })) || (await getSaltAndIV().catch(() => undefined))?.salt

  let hasItems = false
  async function open<T>(key: string, isRecord: (value: unknown) => value is T): Promise<T | undefined> {
    const text = await keychain.get({ key })
    if (!text) return undefined
    hasItems = true
    const readers = [
      async () => CryptoUtils_Legacy.decrypt(text, pinCode, salt),
      () => cipher.decrypt(text, pinCode),
    ]
    for (const read of readers) {
      const value = await read().catch(() => undefined)
      if (isRecord(value)) return value
    }
    return undefined
  }

  const wallet = await open(KEYCHAIN_ITEMS.WALLET_PIN, isWalletKeyRecord)
  const storage = await open(KEYCHAIN_ITEMS.STORAGE_PIN, isStorageKeys)
  const backup = await open(KEYCHAIN_ITEMS.BACKUP, isKeyBackup)
  if (!hasItems) throw new MissingKeyError('The keys of the old wallet are gone')
  const found: FoundKeys[] = []
  if (wallet && storage) found.push({ keys: { wallet, storage }, isFromBackup: false })
  if (backup) found.push({ keys: backup, isFromBackup: true })
  return found
}
