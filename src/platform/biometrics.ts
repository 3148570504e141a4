/*
 * Wraps expo-local-authentication in one object that speaks the app's own words: the library's
 * enums go through two lookup tables, and a prompt ends in a plain result. A refused or cancelled
 * prompt resolves with the platform's code instead of throwing, so callers must look at `success`;
 * an error thrown by the library itself passes through.
 */
import {
  AuthenticationType,
  authenticateAsync,
  getEnrolledLevelAsync,
  hasHardwareAsync,
  isEnrolledAsync,
  SecurityLevel,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication'

export type EnrolledLevel = 'none' | 'passcode' | 'weak-biometric' | 'strong-biometric'
export type AuthenticationKind = 'FINGERPRINT' | 'FACIAL_RECOGNITION' | 'IRIS'
/** `error` is the platform's code, such as "not_enrolled", "not_available", "lockout" or "user_cancel". */
export type PromptResult = { success: true } | { success: false; error: string }

export interface PromptOptions {
  message?: string
  cancelLabel: string
  allowsPasscode: boolean
}

/**
 * Typed as a Record over the enum, so that the compiler demands an entry for each level that the
 * library declares.
 */
const LEVELS: Record<SecurityLevel, EnrolledLevel> = {
  [SecurityLevel.NONE]: 'none',
  [SecurityLevel.SECRET]: 'passcode',
  [SecurityLevel.BIOMETRIC_WEAK]: 'weak-biometric',
  [SecurityLevel.BIOMETRIC_STRONG]: 'strong-biometric',
}

const KINDS: Record<AuthenticationType, AuthenticationKind> = {
  [AuthenticationType.FINGERPRINT]: 'FINGERPRINT',
  [AuthenticationType.FACIAL_RECOGNITION]: 'FACIAL_RECOGNITION',
  [AuthenticationType.IRIS]: 'IRIS',
}

export const biometrics = {
  async getEnrolledLevel(): Promise<EnrolledLevel> {
    return LEVELS[await getEnrolledLevelAsync()]
  },
  hasHardware(): Promise<boolean> {
    return hasHardwareAsync()
  },
  isEnrolled(): Promise<boolean> {
    return isEnrolledAsync()
  },
  async getSupportedKinds(): Promise<AuthenticationKind[]> {
    return (await supportedAuthenticationTypesAsync()).map(type => KINDS[type])
  },
  async prompt({ message, cancelLabel, allowsPasscode }: PromptOptions): Promise<PromptResult> {
    // The library words the fallback the other way round: allowsPasscode true becomes
    // disableDeviceFallback false. Without a message the key is left out altogether.
    const result = await authenticateAsync({
      ...(message && { promptMessage: message }),
      cancelLabel,
      disableDeviceFallback: !allowsPasscode,
    })
    return result.success ? { success: true } : { success: false, error: result.error }
  },
}
