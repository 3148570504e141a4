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
  return [...navigator.languages]
}

export function getTimeZone(): string | undefined {
  return Intl.DateTimeFormat().resolvedOptions().timeZone
}

/** The part of the window that the app fills: it keeps the shape of a phone on a wide screen. */
export function getWindowSize(): { width: number; height: number } {
  if (typeof window === 'undefined') return { width: 390, height: 844 }
  const frame = document.getElementById('root')?.getBoundingClientRect()
  return { width: frame?.width || window.innerWidth, height: frame?.height || window.innerHeight }
}
