/*
 * Gives fixed or browser-derived answers to the questions about the device, with plenty of memory
 * and no low-memory mode.
 */
import appConfig from '../../app.json'
import type { DeviceMemory } from './deviceInfo'

export type { DeviceMemory }

const GIGABYTE = 1024 ** 3

export function getAppVersion(): string {
  return appConfig.expo.version
}

export const getDeviceId = async (): Promise<string> => 'browser'

export async function getDeviceMemory(): Promise<DeviceMemory> {
  return { isLowRam: false, applicationLimit: 2 * GIGABYTE, total: 8 * GIGABYTE }
}

export function getDeviceLocales(): string[] {
  if (typeof navigator === 'undefined' || !navigator.languages?.length) return ['en-US']
  // A copy, since the browser's own list is read-only and callers are promised an ordinary array.
  return [...navigator.languages]
}

export function getTimeZone(): string | undefined {
  return Intl.DateTimeFormat().resolvedOptions().timeZone
}
