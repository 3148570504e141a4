import { type AuthenticationType, SecurityLevelType } from '@/types'

/** What the device offers at present. */
export interface BiometricRecord {
  currentSecurityLevel: SecurityLevelType
  authTypeAvailable?: AuthenticationType | 'IRIS'
  isDeviceEnrolled: boolean
  isHardwareAvailable: boolean
  /** The one flag by which the app judges whether biometrics are usable. */
  accessControl: boolean
}

export const NO_BIOMETRICS: BiometricRecord = {
  currentSecurityLevel: SecurityLevelType.NONE,
  authTypeAvailable: undefined,
  isDeviceEnrolled: false,
  isHardwareAvailable: false,
  accessControl: false,
}

/** Whether a wallet that unlocks by biometrics can be opened on this device now. */
export function areBiometricsUsable({ isDeviceEnrolled, currentSecurityLevel }: BiometricRecord): boolean {
  return isDeviceEnrolled && currentSecurityLevel === SecurityLevelType.BIOMETRIC
}
