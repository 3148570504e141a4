/*
 * Records the requested names on the simulated phone and answers from one shared setting, whatever
 * was asked.
 */
import type { PermissionAnswer } from './androidPermissions'
import { browserDevice } from './browser/device'

export type { PermissionAnswer }

export const getAndroidApiLevel = (): number => 34

export async function requestAndroidPermissions(names: string[]): Promise<PermissionAnswer> {
  browserDevice.requestedPermissions.push(names)
  // A setting other than "undetermined" stands; "denied" makes both flags false.
  if (browserDevice.nearbyDevices === 'undetermined') browserDevice.nearbyDevices = 'granted'
  return {
    isGranted: browserDevice.nearbyDevices === 'granted',
    isBlocked: browserDevice.nearbyDevices === 'blocked',
  }
}
