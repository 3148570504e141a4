import { AuthenticationFailure } from '@/platform/authenticationFailure'
import { BiometricErrors } from '@/security/BiometricErrors'
import { UnwritableItemError } from '@/security/Keychain'

/**
 * Runs one creation at a time and turns others away meanwhile. True once the wallet is stored; a failure
 * goes to `report`.
 */
export function createAttempts() {
  let isRunning = false
  return async (create: () => Promise<void>, report: (failure: unknown) => void): Promise<boolean> => {
    if (isRunning) return false
    isRunning = true
    try {
      await create()
      return true
    } catch (failure) {
      report(failure)
      return false
    } finally {
      isRunning = false
    }
  }
}

/** Whether the phone's biometrics can't guard a wallet, though they are enrolled: older ones take only strong ones. */
export const needsPin = (failure: unknown): boolean =>
  failure instanceof UnwritableItemError ||
  (failure instanceof AuthenticationFailure &&
    (failure.reason === 'unavailable' || failure.reason === 'other'))

/** What the user is told; nothing after a prompt that they cancelled themselves. */
export function creationErrorText(failure: unknown) {
  if (BiometricErrors.isBiometricCanceled(failure)) return undefined
  return BiometricErrors.isBiometricTooManyAttempts(failure)
    ? 'ERROR_TOO_MANY_BIOMETRICS_AUTH_ATTEMPTS'
    : 'ERROR_CREATING_WALLET'
}
