import { i18n } from '@/i18n'
import type { CloudKitManager } from '@/platform/cloudKit'
import { type CloudWalletBackup, ERROR_EVENTS } from '@/types'
import { PasswordUtils } from '@/utils/PasswordUtils'
import type { Cloud } from './CloudStore'

const codeOf = (failure: unknown) =>
  typeof failure === 'object' && failure !== null && 'code' in failure ? failure.code : undefined

export function handleCloudKitErrors(failure: unknown): string {
  const { en } = i18n()
  switch (codeOf(failure)) {
    case '411':
      return en.CLOUD_ERR_NETWORK()
    case '122':
      return en.CLOUD_ERR_WALLET_OPERATION()
    case '233':
      return en.CLOUD_ERR_USER_STATUS()
    default:
      return en.CLOUDKIT_ERROR_GENERIC()
  }
}

/**
 * A backup is three records, and the wallet's own makes it visible: it comes last and goes first. Whatever
 * is cut short in between, each backup that is listed can be restored.
 */
export function createICloud(manager: CloudKitManager): Cloud {
  const { en } = i18n()

  async function remove(rootAddress: string): Promise<boolean> {
    if (!(await manager.deleteWallet(rootAddress))) return false
    const isSaltGone = await manager.deleteSalt(rootAddress)
    return (await manager.deleteIV(rootAddress)) && isSaltGone
  }
  async function store(backup: CloudWalletBackup): Promise<boolean> {
    const { _rootAddress, mnemonic, deviceType, firstAccountAddress, derivationPath, salt, iv } = backup
    return (
      (await manager.saveSalt(_rootAddress, salt)) &&
      (await manager.saveIV(_rootAddress, PasswordUtils.bufferToBase64(iv))) &&
      (await manager.saveToCloudKit(_rootAddress, mnemonic, deviceType, firstAccountAddress, derivationPath))
    )
  }
  return {
    tag: ERROR_EVENTS.CLOUDKIT,
    genericError: { text1: en.CLOUDKIT_ERROR_GENERIC() },
    noWallets: {
      text1: en.CLOUD_NO_WALLETS_AVAILABLE_TITLE(),
      text2: en.CLOUD_NO_WALLETS_AVAILABLE_DESCRIPTION({ cloud: 'ICloud' }),
    },
    silent: { text1: en.CLOUD_ERR_NETWORK() },
    // Without the failure's own words, which are the system's.
    explain: failure => ({ text1: handleCloudKitErrors(failure) }),
    isAvailable: manager.checkCloudKitAvailability,
    async save(backup) {
      // The secret of an older backup doesn't open with the salt of this one.
      if (!(await manager.deleteWallet(backup._rootAddress))) return false
      let isStored = false
      try {
        isStored = await store(backup)
      } finally {
        if (!isStored) await remove(backup._rootAddress).catch(() => false)
      }
      return isStored
    },
    list: manager.getAllFromCloudKit,
    get: manager.getWallet,
    getSalt: manager.getSalt,
    getIV: manager.getIV,
    remove,
  }
}
