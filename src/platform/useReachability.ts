import { useSyncExternalStore } from 'react'
import { getReachability, subscribeToReachability } from './reachability'

/** Whether the device is connected; undefined while that is not known yet. */
export function useReachability(): boolean | undefined {
  return useSyncExternalStore(subscribeToReachability, getReachability, getReachability)
}
