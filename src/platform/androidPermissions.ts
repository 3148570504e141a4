// biome-ignore lint/correctness/useReactNativePlatformComponents: called on Android only
import { type Permission, PermissionsAndroid, Platform } from 'react-native'

/** The version of the system's interface, such as 31 for Android 12. */
export const getAndroidApiLevel = (): number => Number(Platform.Version)

export interface PermissionAnswer {
  isGranted: boolean
  /** The system won't ask about one of them again: only its settings help. */
  isBlocked: boolean
}

/** Asks for all of them together. */
export async function requestAndroidPermissions(names: Permission[]): Promise<PermissionAnswer> {
  const answers = Object.values(await PermissionsAndroid.requestMultiple(names))
  return {
    isGranted: answers.every(answer => answer === 'granted'),
    isBlocked: answers.includes('never_ask_again'),
  }
}
