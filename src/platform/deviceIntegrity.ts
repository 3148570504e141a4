import { isRootedExperimentalAsync } from 'expo-device'

let isRooted = false

/** Asks the phone, which takes a moment: early enough that the first screens have the answer. */
export async function checkDeviceIntegrity(): Promise<void> {
  isRooted = await isRootedExperimentalAsync()
}

/** Whether somebody has opened the phone's system, so that other apps may read this one's secrets. */
export const isJailBroken = (): boolean => isRooted
