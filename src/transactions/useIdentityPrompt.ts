import { useState } from 'react'
import { useWalletSecurity } from '@/security/useWalletSecurity'

interface Options {
  /** With the PIN, or without one when the system's prompt opens the keys. */
  onConfirmed: (pinCode?: string) => void
}

/**
 * Whether signing needs the PIN. The prompt itself belongs to the screen, which passes it
 * `isPasswordPromptOpen`, `onPasswordSuccess` and `handleClosePasswordModal`.
 */
export function useIdentityPrompt({ onConfirmed }: Options) {
  const { isWalletSecurityBiometrics, biometrics } = useWalletSecurity()
  const [isPasswordPromptOpen, setIsOpen] = useState(false)
  return {
    checkIdentity: () => (isWalletSecurityBiometrics ? onConfirmed() : setIsOpen(true)),
    isPasswordPromptOpen,
    onPasswordSuccess: (pinCode: string) => {
      setIsOpen(false)
      onConfirmed(pinCode)
    },
    handleClosePasswordModal: () => setIsOpen(false),
    isBiometricsEmpty: !biometrics,
  }
}
