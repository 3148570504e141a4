/*
 * Counts the restart before reloading the page; without a window, only the count changes.
 */
import { browserDevice } from './browser/device'

export async function restartApp(): Promise<void> {
  browserDevice.restarts += 1
  if (typeof window !== 'undefined') window.location.reload()
}
