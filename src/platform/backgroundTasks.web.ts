/*
 * Keeps background tasks in the memory of the simulated phone: the code in a map, the
 * registrations in a set, since a run needs both.
 */
import { browserDevice } from './browser/device'

export function defineBackgroundTask(name: string, run: () => void | Promise<void>): void {
  browserDevice.backgroundTasks.set(name, run)
}

export async function isBackgroundTaskRegistered(name: string): Promise<boolean> {
  return browserDevice.registeredTasks.has(name)
}

/** Runs when `nembraDevice.runBackgroundTask(name)` says so. */
export async function registerBackgroundTask(name: string, _minimumIntervalSeconds: number): Promise<void> {
  browserDevice.registeredTasks.add(name)
}

export async function unregisterBackgroundTask(name: string): Promise<void> {
  // The definition stays, so registering the name again is enough.
  browserDevice.registeredTasks.delete(name)
}
