import { useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { useIsMounted } from '@/design/hooks/useIsMounted'
import { WalletEncryptionKeyHelper } from '@/security/vault'
import { useAppSelector } from '@/store/hooks'
import { selectDevice } from '@/store/selectors/deviceSelectors'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { ERROR_EVENTS } from '@/types'
import { debug } from '@/utils/logger'
import { type BackupDetails, detailsOf } from './BackupDetails'

/**
 * Asks for the owner, then opens the wallet. The secret lives as long as the calling screen, which is left
 * when the owner cancels or the wallet can't be opened.
 */
export function useBackupDetails(rootAddress: string) {
  const { goBack } = useNavigation()
  const device = useAppSelector(state => selectDevice(state, rootAddress))
  const [backupDetails, setBackupDetails] = useState<BackupDetails>()

  const isShown = useIsMounted()

  const openWallet = async (pinCode?: string) => {
    let details: BackupDetails | undefined
    try {
      const encryptedWallet = device?.wallet
      if (encryptedWallet) {
        details = detailsOf(await WalletEncryptionKeyHelper.decryptWallet({ encryptedWallet, pinCode }))
      }
    } catch (cause) {
      debug(ERROR_EVENTS.SECURITY, 'The wallet was not opened for its backup', cause)
    }
    if (!isShown.current) return
    if (details) setBackupDetails(details)
    else goBack()
  }
  const identity = useCheckIdentity({
    onIdentityConfirmed: openWallet,
    onCancel: goBack,
    allowAutoPassword: false,
  })

  // Until the sensor has been read a wallet that opens by biometrics would be asked for a PIN.
  const hasAsked = useRef(false)
  const canAsk = !identity.isBiometricsEmpty
  // biome-ignore lint/correctness/useExhaustiveDependencies: the owner is asked once.
  useEffect(() => {
    if (!canAsk || hasAsked.current) return
    hasAsked.current = true
    void identity.checkIdentityBeforeOpening()
  }, [canAsk])

  const isGone = !device
  useEffect(() => {
    if (isGone) goBack()
  }, [isGone, goBack])

  return {
    device,
    backupDetails,
    prompt: {
      isOpen: identity.isPasswordPromptOpen,
      onClose: identity.handleClosePasswordModal,
      onSuccess: identity.onPasswordSuccess,
    },
  }
}
