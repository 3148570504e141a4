/*
 * Answers from the simulated phone's state, not the browser's own connection, and passes on its
 * changes.
 */
import { browserDevice } from './browser/device'

export function getReachability(): boolean | undefined {
  return browserDevice.isOnline
}

export function subscribeToReachability(listener: (isConnected: boolean | undefined) => void): () => void {
  return browserDevice.reachabilityChanges.subscribe(listener)
}
