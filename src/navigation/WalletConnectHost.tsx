/*
 * Connects walletConnect to the store, to translated toasts and to incoming links for as long as
 * the component is mounted. One effect enters the connection and another follows links, handing
 * any pairing URI to walletConnect.
 */
import { useEffect } from 'react'
import { useStore } from 'react-redux'
import type { Notice } from '@/dapps/walletConnect/OpenWallet'
import { walletConnect } from '@/dapps/walletConnect/WalletConnect'
import { WalletConnectUtils } from '@/dapps/walletConnect/WalletConnectUtils'
import { type TranslationFunctions, useI18nContext } from '@/i18n'
import { showErrorToast, showInfoToast, showSuccessToast } from '@/platform/toast'
import { useAppDispatch } from '@/store/hooks'
import type { RootState } from '@/store/types'
import { followLinks } from './incomingLinks'

/**
 * Pairs each notice with its toast and its text. The Record type makes a new Notice without an
 * entry a compile error. Of these texts, connected alone uses the name.
 */
const notices: Record<Notice, [typeof showInfoToast, (LL: TranslationFunctions, name: string) => string]> = {
  connecting: [showInfoToast, LL => LL.NOTIFICATION_warning_wallet_connect_connection_could_delay()],
  connected: [
    showSuccessToast,
    (LL, name) => LL.NOTIFICATION_wallet_connect_successfull_connection({ name }),
  ],
  pairingFailed: [showErrorToast, LL => LL.NOTIFICATION_wallet_connect_error_pairing()],
  incompatible: [showErrorToast, LL => LL.NOTIFICATION_wallet_connect_incompatible_dapp()],
  disconnected: [showSuccessToast, LL => LL.NOTIFICATION_wallet_connect_disconnected_success()],
  disconnectedByApp: [showInfoToast, LL => LL.NOTIFICATION_wallet_connect_disconnected_from_remote()],
  unreachable: [showErrorToast, LL => LL.NOTIFICATION_wallet_connect_matching_error()],
  invalidRequest: [showErrorToast, LL => LL.NOTIFICATION_DAPP_INVALID_REQUEST()],
  invalidAccount: [showErrorToast, LL => LL.NOTIFICATION_DAPP_REQUEST_INVALID_ACCOUNT()],
}

/** Tells the connection to outside dApps that the wallet is open, and the user what becomes of it. */
export function WalletConnectHost() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const { getState } = useStore<RootState>()

  // What enter returns becomes the effect's cleanup. A change of LL enters again, so that tell
  // speaks the current language.
  useEffect(
    () =>
      walletConnect.enter({
        getState,
        dispatch,
        tell: (notice, appName = '') => {
          const [show, describe] = notices[notice]
          show({ text1: describe(LL, appName) })
        },
      }),
    [getState, dispatch, LL],
  )
  // followLinks offers the waiting links at once, so a pairing link that came before this mounted
  // is taken up here. Its return value ends the following on unmount.
  useEffect(
    () =>
      followLinks(link => {
        const uri = WalletConnectUtils.findPairingUri(link)
        if (uri) void walletConnect.pair(uri, true)
        // True takes the link out of the queue without waiting for the pairing to finish; false
        // leaves it for another follower.
        return uri !== undefined
      }),
    [],
  )
  return null
}
