/*
 * Translates the platform's biometric answers into the application's own security types and opens
 * the system's prompt. BiometricsWatcher builds its record from the four queries; the prompt
 * stands apart from them, and nothing is kept here between calls.
 */
import { detectLocale, i18n } from '@/i18n'
import {
  type AuthenticationKind,
  biometrics,
  type EnrolledLevel,
  type PromptResult,
} from '@/platform/biometrics'
import { isAndroid } from '@/platform/os'
import { AuthenticationType, SecurityLevelType } from '@/types'
import { BiometricErrors } from './BiometricErrors'

/**
 * Weak and strong biometrics both become BIOMETRIC, so the code above can't tell them apart.
 */
const LEVELS: Record<EnrolledLevel, SecurityLevelType> = {
  none: SecurityLevelType.NONE,
  passcode: SecurityLevelType.SECRET,
  'weak-biometric': SecurityLevelType.BIOMETRIC,
  'strong-biometric': SecurityLevelType.BIOMETRIC,
}

const KINDS: Record<AuthenticationKind, AuthenticationType | 'IRIS'> = {
  FINGERPRINT: AuthenticationType.FINGERPRINT,
  FACIAL_RECOGNITION: AuthenticationType.FACIAL_RECOGNITION,
  IRIS: 'IRIS',
}

export const BiometricsUtils = {
  BiometricErrors,

  async getDeviceEnrolledLevel(): Promise<SecurityLevelType> {
    return LEVELS[await biometrics.getEnrolledLevel()]
  },

  getDeviceHasHardware: (): Promise<boolean> => biometrics.hasHardware(),

  getIsDeviceEnrolled: (): Promise<boolean> => biometrics.isEnrolled(),

  /** The first kind that the device supports. */
  async getBiometricTypeAvailable(): Promise<AuthenticationType | 'IRIS' | undefined> {
    // An empty list leaves `first` undefined, which is then the result. For a list of FINGERPRINT
    // and IRIS, in that order, only FINGERPRINT is reported.
    const [first] = await biometrics.getSupportedKinds()
    return first && KINDS[first]
  },

  /** The system's prompt, in English and without the device passcode as a way out. */
  authenticateWithBiometrics(): Promise<PromptResult> {
    const texts = i18n()[detectLocale()]
    // Android alone gets a message; elsewhere it is undefined.
    return biometrics.prompt({
      message: isAndroid() ? texts.BIOMETRICS_PROMPT() : undefined,
      cancelLabel: texts.COMMON_BTN_CANCEL(),
      allowsPasscode: false,
    })
  },
}
