/*
 * Fits the Google Drive manager to the interface that the cloud store works with, and turns its
 * failures into words for the user. Saving and deleting count as done once the manager's promise
 * resolves. A rejection passes through to the store, which logs it and asks `explain` what to
 * show.
 */
import { i18n } from '@/i18n'
import type { GoogleDriveManager as Manager } from '@/platform/googleDrive'
import type { ToastOptions } from '@/platform/toast'
import { ERROR_EVENTS } from '@/types'
import { PasswordUtils } from '@/utils/PasswordUtils'
import type { Cloud } from './CloudStore'

export function handleGoogleDriveErrors(
  failure: unknown,
  codes: ReturnType<typeof Manager.getConstants>,
): ToastOptions | undefined {
  const { en } = i18n()
  const title = en.GOOGLE_DRIVE_GENERIC_ERROR_TITLE()
  // Anything can be thrown, so the code is read only from an object that has one; other failures
  // end up with the generic words.
  const code = typeof failure === 'object' && failure !== null && 'code' in failure ? failure.code : undefined
  switch (code) {
    case codes.OAUTH_INTERRUPTED:
      // No words, so the store logs the failure without showing a toast.
      return undefined
    case codes.DRIVE_CREATION:
      return { text1: title, text2: en.GOOGLE_DRIVE_ERR_NETWORK() }
    case codes.DELETE_BACKUP:
    case codes.GET_BACKUP:
    case codes.GET_ALL_BACKUPS:
    case codes.FOLDER_NOT_FOUND:
    case codes.GET_ACCOUNT:
      return { text1: title, text2: en.GOOGLE_DRIVE_ERR_WALLET_OPERATION() }
    case codes.PERMISSION_GRANTED:
    case codes.USER_UNRECOVERABLE_AUTH:
      return { text1: title, text2: en.GOOGLE_DRIVE_ERR_UNAUTHORIZED() }
    case codes.GOOGLE_SERVICES_UNAVAILABLE:
      return { text1: title, text2: en.GOOGLE_DRIVE_ERR_GOOGLE_SERVICES() }
    default:
      return { text1: title, text2: en.GOOGLE_DRIVE_ERROR_GENERIC() }
  }
}

export function createGoogleDrive(manager: typeof Manager): Cloud {
  const { en } = i18n()
  return {
    tag: ERROR_EVENTS.GOOGLE_DRIVE,
    genericError: { text1: en.GOOGLE_DRIVE_ERROR_GENERIC() },
    noWallets: {
      text1: en.CLOUD_NO_WALLETS_AVAILABLE_TITLE(),
      text2: en.CLOUD_NO_WALLETS_AVAILABLE_DESCRIPTION({ cloud: en.GOOGLE_DRIVE() }),
    },
    silent: { text1: en.GOOGLE_DRIVE_GENERIC_ERROR_TITLE(), text2: en.GOOGLE_DRIVE_ERR_NETWORK() },
    // The codes are fetched at the time of a failure, not when the cloud is opened.
    explain: failure => handleGoogleDriveErrors(failure, manager.getConstants()),
    isAvailable: manager.checkGoogleServicesAvailability,
    async save({ _rootAddress, mnemonic, deviceType, firstAccountAddress, salt, iv, derivationPath }) {
      // The manager takes the IV as text: 16 bytes become 24 base64 characters.
      const iv64 = PasswordUtils.bufferToBase64(iv)
      await manager.saveToGoogleDrive(
        _rootAddress,
        mnemonic,
        deviceType,
        firstAccountAddress,
        salt,
        iv64,
        derivationPath,
      )
      // Never false: a failed save arrives as a rejection and skips this line.
      return true
    },
    list: manager.getAllWalletsFromGoogleDrive,
    get: manager.getWallet,
    async remove(rootAddress) {
      await manager.deleteWallet(rootAddress)
      // As with saving, a failure rejects before this line, so the store reports it through
      // `explain` and not with its generic error.
      return true
    },
    signOut: manager.googleAccountSignOut,
  }
}
