import { getAndroidId, getIosIdForVendorAsync, nativeApplicationVersion } from 'expo-application'
import { getMaxMemoryAsync, hasPlatformFeatureAsync, totalMemory } from 'expo-device'
import { getCalendars, getLocales } from 'expo-localization'
import { isAndroid } from './os'

export interface DeviceMemory {
  isLowRam: boolean
  /** The largest memory that the app may use, in bytes. */
  applicationLimit: number
  total: number
}

/** The installed version, such as "1.2.0". */
export function getAppVersion(): string {
  return nativeApplicationVersion ?? '0.0.0'
}

/** The same until the app is installed anew, or longer. Empty when the device gives none. */
export const getDeviceId = async (): Promise<string> =>
  isAndroid() ? getAndroidId() : ((await getIosIdForVendorAsync()) ?? '')

export async function getDeviceMemory(): Promise<DeviceMemory> {
  const total = totalMemory ?? Number.NaN
  if (!isAndroid()) return { isLowRam: false, applicationLimit: total, total }
  const [isLowRam, applicationLimit] = await Promise.all([
    hasPlatformFeatureAsync('android.hardware.ram.low'),
    getMaxMemoryAsync(),
  ])
  return { isLowRam, applicationLimit, total }
}

/** Language tags such as "en-GB", the preferred one first. */
export function getDeviceLocales(): string[] {
  return getLocales().map(locale => locale.languageTag)
}

/** Such as "Europe/Rome"; undefined when the device names none. */
export function getTimeZone(): string | undefined {
  return getCalendars()[0].timeZone ?? undefined
}
