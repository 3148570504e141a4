/*
 * Offers the same object as the device module, whose type it borrows, but answers from the
 * simulated phone's settings and prompt.
 */
import { AuthenticationFailure } from './authenticationFailure'
import type {
  AuthenticationKind,
  biometrics as deviceBiometrics,
  EnrolledLevel,
  PromptOptions,
  PromptResult,
} from './biometrics'
import { browserDevice } from './browser/device'
import { authenticate } from './browser/prompt'

export type { AuthenticationKind, EnrolledLevel, PromptOptions, PromptResult }

export const biometrics: typeof deviceBiometrics = {
  async getEnrolledLevel() {
    // A biometric outranks the passcode: "face" on a phone with a passcode gives
    // "strong-biometric".
    if (browserDevice.biometric !== 'none') return 'strong-biometric'
    return browserDevice.hasPasscode ? 'passcode' : 'none'
  },
  async hasHardware() {
    return true
  },
  async isEnrolled() {
    return browserDevice.biometric !== 'none'
  },
  async getSupportedKinds() {
    // With nothing enrolled this still names the fingerprint, in line with hasHardware.
    return [browserDevice.biometric === 'face' ? 'FACIAL_RECOGNITION' : 'FINGERPRINT']
  },
  async prompt({ message, allowsPasscode }) {
    try {
      await authenticate(message ?? 'Authenticate', { acceptsPasscode: allowsPasscode })
      return { success: true }
    } catch (error) {
      // Only typed failures become results; other errors go on to the caller.
      if (!(error instanceof AuthenticationFailure)) throw error
      return { success: false, error: error.code }
    }
  },
}
