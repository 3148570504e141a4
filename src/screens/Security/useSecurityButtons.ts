/*
 * Builds the two rows of the unlock choice, biometrics and PIN, from the wallet's current security
 * state, and says which one is in use. A press goes through canEnable first; if that agrees, the
 * system's prompt runs and the caller's callback takes over.
 */
import type { IconName } from '@/Assets/Icons/glyphMap'
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { useBiometricsValidation } from '@/security/useBiometricsValidation'
import { useWalletSecurity } from '@/security/useWalletSecurity'
import { useAnalyticTracking } from '@/store/analytics/useAnalyticTracking'
import { SecurityLevelType } from '@/types'

const { BIOMETRIC, SECRET } = SecurityLevelType

export interface SecurityButton {
  id: SecurityLevelType
  label: string
  icon: IconName
  disabled: boolean
}

/** The unlock methods to choose from. `onBiometricsPassed` runs once the system's prompt has succeeded. */
export function useSecurityButtons(onBiometricsPassed: () => void) {
  const { LL } = useI18nContext()
  const { isWalletSecurityBiometrics, biometrics } = useWalletSecurity()
  const authenticateBiometrics = useBiometricsValidation(useAnalyticTracking())

  // While `biometrics` is still undefined, the comparison fails too, so the biometric row starts
  // out disabled.
  const buttons: SecurityButton[] = [
    {
      id: BIOMETRIC,
      label: isIOS() ? LL.FACE_ID() : LL.TOUCH_ID(),
      icon: isIOS() ? 'icon-scan-face' : 'icon-fingerprint',
      disabled: biometrics?.currentSecurityLevel !== BIOMETRIC,
    },
    { id: SECRET, label: LL.PIN_CODE(), icon: 'icon-pincode', disabled: isWalletSecurityBiometrics },
  ]
  const currentSecurity = isWalletSecurityBiometrics ? BIOMETRIC : SECRET
  // The PIN row never passes, and the biometric row stops passing once biometrics are on, so
  // pressing the method in use opens no prompt.
  const canEnable = (button: SecurityButton) => button.id === BIOMETRIC && !isWalletSecurityBiometrics

  return {
    securityButtons: { buttons, currentSecurity },
    canEnable,
    shouldCallRequireBiometricsAndEnableIt: (button: SecurityButton) => {
      if (canEnable(button)) void authenticateBiometrics(onBiometricsPassed)
    },
  }
}
