/*
 * Gives a screen one function that encrypts a wallet's phrase under a password and sends it to the
 * cloud. The phrase comes from the loan made by the screen that opened the wallet, not from a
 * parameter, and the result is recorded through useMarkBackup. A failure ends as a toast and
 * false, so the caller needs no catch of its own.
 */
import { useCloudBackup } from '@/components/Cloud/useCloudBackup'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { showErrorToast } from '@/platform/toast'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectDevice } from '@/store/selectors/deviceSelectors'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import { DerivationPath, ERROR_EVENTS } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { CryptoUtils } from '@/utils/CryptoUtils'
import { HexUtils } from '@/utils/HexUtils'
import { error } from '@/utils/logger'
import { PasswordUtils } from '@/utils/PasswordUtils'
import { borrowPhrase } from './lentPhrase'
import { useMarkBackup } from './useMarkBackup'

/** Seals the opened phrase under the password and stores it. True once the cloud has it. */
export function useCloudSave(rootAddress: string) {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const device = useAppSelector(state => selectDevice(state, rootAddress))
  const { saveWalletToCloud } = useCloudBackup()
  const mark = useMarkBackup(rootAddress)

  return async (password: string): Promise<boolean> => {
    dispatch(setIsAppLoading(true))
    try {
      // Borrowed at the call and not at render: the loan ends when the lending screen closes, and
      // a loan for another address gives undefined. Either case throws below and ends in the same
      // toast as a failed upload.
      const words = borrowPhrase(rootAddress)
      if (!device?.xPub || !words) throw new Error('There is no phrase to back up')
      // Salt and IV are drawn anew for each save and stored beside the encrypted phrase, because
      // it can't be decrypted without them.
      const salt = HexUtils.generateRandom(256)
      const iv = PasswordUtils.getRandomIV(16)
      const isStored = await saveWalletToCloud({
        mnemonic: await CryptoUtils.encrypt(words, password, salt, iv),
        _rootAddress: device.rootAddress,
        deviceType: device.type,
        firstAccountAddress: AddressUtils.getAddressFromXPub(device.xPub, 0),
        salt,
        iv,
        derivationPath: device.derivationPath ?? DerivationPath.QSK,
      })
      // A false result clears the cloud mark. The function catches its own failures, so a trouble
      // in recording does not turn a stored backup into a false return.
      mark({ isBackup: isStored })
      return isStored
    } catch {
      // Without the failure itself, which could quote the phrase.
      error(isIOS() ? ERROR_EVENTS.CLOUDKIT : ERROR_EVENTS.GOOGLE_DRIVE, 'The backup could not be made')
      showErrorToast({ text1: isIOS() ? LL.CLOUDKIT_ERROR_GENERIC() : LL.GOOGLE_DRIVE_ERROR_GENERIC() })
      return false
    } finally {
      // Runs after either return, so the loading state can't outlast the attempt.
      dispatch(setIsAppLoading(false))
    }
  }
}
