import { useDisclosure } from '@/design/hooks/useDisclosure'
import { useWalletSecurity } from '@/security/useWalletSecurity'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccountOrNull } from '@/store/selectors/accountSelectors'
import { useConfirming } from './confirming'
import { needsPin } from './needsPin'

interface Props {
  /** Gets the PIN if the user typed one. */
  onIdentityConfirmed: (pin?: string) => void | Promise<void>
  /** The user left the prompt. */
  onCancel?: () => void
  /** An account on a hardware wallet may go ahead without a PIN. */
  allowAutoPassword: boolean
}

/** Makes sure of the owner's presence before an operation; its prompt is a `RequireUserPassword`. */
export function useCheckIdentity({ onIdentityConfirmed, onCancel, allowAutoPassword }: Props) {
  const { isWalletSecurityBiometrics, biometrics } = useWalletSecurity()
  const deviceType = useAppSelector(selectSelectedAccountOrNull)?.device?.type
  const {
    isOpen: isPasswordPromptOpen,
    onOpen: openPasswordPrompt,
    onClose: closePasswordPrompt,
  } = useDisclosure()
  useConfirming(isPasswordPromptOpen)

  const checkIdentityBeforeOpening = async () => {
    if (needsPin({ isWalletSecurityBiometrics, allowAutoPassword, deviceType })) openPasswordPrompt()
    else void onIdentityConfirmed()
  }
  const onPasswordSuccess = (pin: string) => {
    closePasswordPrompt()
    void onIdentityConfirmed(pin)
  }
  const handleClosePasswordModal = () => {
    onCancel?.()
    closePasswordPrompt()
  }

  return {
    checkIdentityBeforeOpening,
    isPasswordPromptOpen,
    onPasswordSuccess,
    handleClosePasswordModal,
    openPasswordPrompt,
    closePasswordPrompt,
    isBiometricsEmpty: biometrics === undefined,
  }
}
