import { AuthenticationFailure } from '@/platform/authenticationFailure'

/** Tells apart how the system's authentication ended; any other value is neither. */
export const BiometricErrors = {
  isBiometricCanceled: (error: unknown): boolean =>
    error instanceof AuthenticationFailure && error.reason === 'cancelled',
  isBiometricTooManyAttempts: (error: unknown): boolean =>
    error instanceof AuthenticationFailure && error.reason === 'too-many-attempts',
}
