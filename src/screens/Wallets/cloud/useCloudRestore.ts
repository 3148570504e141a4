/*
 * Turns a backup and its password into a wallet on the phone. `restore` decrypts the phrase,
 * checks that it could be imported, and keeps the request in a ref, since the PIN comes later
 * through a callback. A first wallet goes on through `onCreateWallet` and `onPinChosen`, a further
 * one through the identity check. When opening gives no request, nothing follows.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useStore } from 'react-redux'
import { useCloudBackup } from '@/components/Cloud/useCloudBackup'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { showErrorToast } from '@/platform/toast'
import { useWalletStatus } from '@/security/ApplicationSecurityContext'
import { useAppDispatch } from '@/store/hooks'
import { setIsAppLoading } from '@/store/slices/cacheSlice'
import type { RootState } from '@/store/types'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { type CloudWalletEntry, IMPORT_TYPE, WALLET_STATUS } from '@/types'
import { checkCanImportDevice, type LocalWalletRequest } from '../creation/createDevice'
import { useHandleWalletCreation } from '../creation/useHandleWalletCreation'
import { importErrorText } from '../import/readImport'
import { openBackup } from './openBackup'

/** From the password to the wallet on this phone. */
export function useCloudRestore(wallet: CloudWalletEntry) {
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { getState } = useStore<RootState>()
  const { getSalt, getIV } = useCloudBackup()
  const isOnboarding = useWalletStatus() === WALLET_STATUS.FIRST_TIME_ACCESS
  const creation = useHandleWalletCreation()
  /** Waits for the PIN. */
  const held = useRef<LocalWalletRequest>(undefined)

  const cover = (isLoading: boolean) => void dispatch(setIsAppLoading(isLoading))
  // The flag is in the store and outlives this hook, so it is cleared on unmount.
  useEffect(() => () => void dispatch(setIsAppLoading(false)), [dispatch])

  const identity = useCheckIdentity({
    allowAutoPassword: false,
    onIdentityConfirmed: async pin => {
      if (held.current && (await creation.importOnboardedWallet({ ...held.current, pin }))) {
        navigation.dispatch(StackActions.popToTop())
      }
    },
  })

  /** Undefined when the user has been told why not. */
  const open = async (password: string): Promise<LocalWalletRequest | undefined> => {
    const { rootAddress, derivationPath } = wallet
    // The entry's own values win; only a missing or empty one is looked up by root address.
    const [salt, iv] = await Promise.all([
      wallet.salt || getSalt(rootAddress),
      wallet.iv || getIV(rootAddress),
    ])
    if (!salt || !iv) {
      showErrorToast({ text1: isIOS() ? LL.CLOUDKIT_ERROR_GENERIC() : LL.GOOGLE_DRIVE_ERROR_GENERIC() })
      return undefined
    }
    // A wrong password and a decrypted phrase of fewer than 12 words, such as 11, end in the same
    // message.
    const words = await openBackup(wallet, password, salt, iv).catch(() => undefined)
    if (!words) {
      showErrorToast({ text1: LL.ERROR_DECRYPTING_WALLET() })
      return undefined
    }
    const request = {
      importMnemonic: words,
      derivationPath,
      importType: isIOS() ? IMPORT_TYPE.ICLOUD : IMPORT_TYPE.GOOGLE_DRIVE,
    }
    const { devices, accounts } = getState()
    try {
      // Derives the wallet and throws the result away, so a duplicate is reported before the
      // identity check starts.
      await checkCanImportDevice(request, { devices, accounts: accounts.accounts })
    } catch (failure) {
      showErrorToast({ text1: LL[importErrorText(failure)]() })
      return undefined
    }
    return request
  }

  const restore = async (password: string) => {
    cover(true)
    // A try that ends in a toast overwrites an earlier request with undefined, so a PIN that
    // arrives afterwards makes nothing. The cover is lifted before the next step starts.
    held.current = await open(password).finally(() => cover(false))
    if (!held.current) return
    if (isOnboarding) void creation.onCreateWallet(held.current)
    else void identity.checkIdentityBeforeOpening()
  }
  const onPinChosen = (pin: string) => {
    if (held.current) void creation.onSuccess({ ...held.current, pin })
  }
  return { restore, onPinChosen, creation, identity }
}
