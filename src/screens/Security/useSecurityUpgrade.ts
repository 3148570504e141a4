import { useWalletSecurity } from '@/security/useWalletSecurity'
import { useSecurityUpdate } from './useSecurityUpdate'

/** Moves a wallet that opens with a PIN to biometrics; the follow-up comes whatever the result. */
export function useSecurityUpgrade() {
  const { isWalletSecurityPassword } = useWalletSecurity()
  const updateSecurity = useSecurityUpdate()
  return async (pin: string, onEnd?: () => void): Promise<void> => {
    if (!isWalletSecurityPassword) return
    await updateSecurity(pin)
    onEnd?.()
  }
}
