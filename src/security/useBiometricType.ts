/*
 * Picks a display name for the biometrics from the latest reading, then translates it. The choice
 * is a plain function of the record and the platform, apart from the hooks.
 */
import { useI18nContext } from '@/i18n'
import { isIOS } from '@/platform/os'
import { AuthenticationType, SecurityLevelType } from '@/types'
import type { BiometricRecord } from './biometricRecord'
import { useBiometrics } from './useBiometrics'

type TypeText = 'BIOMETRICS' | 'FACE_ID' | 'TOUCH_ID' | 'FINGERPRINT'

export function chooseBiometricText(
  record: BiometricRecord | undefined,
  isApple: boolean,
): TypeText | undefined {
  // Before the first reading the record is undefined, which also ends here with the general word.
  if (record?.currentSecurityLevel !== SecurityLevelType.BIOMETRIC) return 'BIOMETRICS'
  if (record.authTypeAvailable === AuthenticationType.FACIAL_RECOGNITION) return 'FACE_ID'
  if (record.authTypeAvailable === AuthenticationType.FINGERPRINT) return isApple ? 'TOUCH_ID' : 'FINGERPRINT'
  // Biometrics of another kind get no name, and the hook then returns undefined.
  return undefined
}

/** The name of the device's biometrics, for display. */
export function useBiometricType(): { currentSecurityLevel: string | undefined } {
  const { LL } = useI18nContext()
  const text = chooseBiometricText(useBiometrics(), isIOS())
  return { currentSecurityLevel: text && LL[text]() }
}
