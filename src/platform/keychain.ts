import { Platform } from 'react-native'
import {
  ACCESS_CONTROL,
  ACCESSIBLE,
  ERROR_CODE,
  getInternetCredentials,
  hasInternetCredentials,
  resetInternetCredentials,
  type SetOptions,
  STORAGE_TYPE,
  setInternetCredentials,
} from 'react-native-keychain'
import { AuthenticationFailure, type AuthenticationFailureReason } from './authenticationFailure'

export interface KeychainOptions {
  /** The system asks for a biometric or the device passcode on every read. */
  isProtected?: boolean
  prompt?: { title: string; cancel: string }
}

const REASONS: Record<string, AuthenticationFailureReason> = {
  [ERROR_CODE.AUTH_CANCELED]: 'cancelled',
  [ERROR_CODE.BIOMETRIC_LOCKOUT]: 'too-many-attempts',
  [ERROR_CODE.BIOMETRIC_LOCKOUT_PERMANENT]: 'too-many-attempts',
  [ERROR_CODE.PASSCODE_NOT_SET]: 'unavailable',
  [ERROR_CODE.BIOMETRIC_NOT_ENROLLED]: 'unavailable',
  [ERROR_CODE.BIOMETRIC_UNAVAILABLE]: 'unavailable',
  [ERROR_CODE.BIOMETRIC_TEMPORARILY_UNAVAILABLE]: 'unavailable',
  [ERROR_CODE.BIOMETRIC_TIMEOUT]: 'other',
  [ERROR_CODE.BIOMETRIC_VENDOR_ERROR]: 'other',
  [ERROR_CODE.AUTH_INTERACTION_NOT_ALLOWED]: 'other',
  [ERROR_CODE.AUTH_ERROR]: 'other',
}

function toFailure(error: unknown): unknown {
  if (typeof error !== 'object' || error === null || !('code' in error)) return error
  const code = String(error.code)
  const reason = REASONS[code]
  return reason ? new AuthenticationFailure(reason, code) : error
}

async function typed<T>(operation: Promise<T>): Promise<T> {
  try {
    return await operation
  } catch (error) {
    throw toFailure(error)
  }
}

/**
 * Android 9 and 10 refuse a prompt that takes either. Something is asked for there too: without, an item of an
 * older Android would stay shut, which was stored for both.
 */
const takesPasscode = !(Platform.OS === 'android' && (Platform.Version === 28 || Platform.Version === 29))

function settings(name: string, { isProtected, prompt }: KeychainOptions): SetOptions {
  return {
    service: name,
    server: name,
    accessible: ACCESSIBLE.WHEN_UNLOCKED_THIS_DEVICE_ONLY,
    authenticationPrompt: prompt,
    // Not bound to the enrolled set: a newly added finger must not destroy the keys. The storage is
    // named, since Android would otherwise fall back to one without any authentication.
    ...(isProtected && {
      accessControl: takesPasscode
        ? ACCESS_CONTROL.BIOMETRY_ANY_OR_DEVICE_PASSCODE
        : ACCESS_CONTROL.BIOMETRY_ANY,
      storage: STORAGE_TYPE.AES_GCM,
    }),
  }
}

/** Items bound to this device, readable only while it is unlocked. */
export const keychain = {
  /** The item's text, or null when there is none. */
  async get(name: string, options: KeychainOptions = {}): Promise<string | null> {
    const found = await typed(getInternetCredentials(name, settings(name, options)))
    return found ? found.password : null
  },

  /** Never asks the user, for a protected item either. */
  async has(name: string): Promise<boolean> {
    return typed(hasInternetCredentials({ service: name, server: name }))
  },

  /** False when the platform refuses the write. A kill in the middle can leave no item at all. */
  async set(name: string, value: string, options: KeychainOptions = {}): Promise<boolean> {
    return Boolean(await typed(setInternetCredentials(name, name, value, settings(name, options))))
  },

  /** Deleting a missing item is no error. */
  async delete(name: string): Promise<void> {
    await typed(resetInternetCredentials({ service: name, server: name }))
  },
}
