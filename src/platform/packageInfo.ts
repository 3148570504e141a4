import { applicationId, nativeApplicationVersion, nativeBuildVersion } from 'expo-application'
import { isAndroid } from './os'

/** What pages may learn about the installed application. */
export function getPackageInfo(): Record<string, string> {
  if (!isAndroid()) return {}
  return {
    packageName: applicationId ?? '',
    versionName: nativeApplicationVersion ?? '',
    versionCode: nativeBuildVersion ?? '',
  }
}
