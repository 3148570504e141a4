/*
 * Simulates location services with a flag on `browserDevice`; asking switches it on unless the
 * preset answer is 'refuse'.
 */
import { browserDevice } from './browser/device'

export const areLocationServicesOn = async (): Promise<boolean> => browserDevice.isLocationOn

export async function turnLocationServicesOn(): Promise<void> {
  if (browserDevice.locationAnswer === 'refuse') throw new Error('Location services are off')
  browserDevice.isLocationOn = true
}
