/*
 * Reads the simulated flag at each call, so nothing is prepared.
 */
import { browserDevice } from './browser/device'

export async function checkDeviceIntegrity(): Promise<void> {}

export const isJailBroken = (): boolean => browserDevice.isJailBroken
