import { onlineManager } from '@tanstack/react-query'
import { getReachability, subscribeToReachability } from '@/platform/reachability'

/** Server data is fetched only while the device is connected; what went stale meanwhile, right after. */
export function followReachability(): () => void {
  const follow = (isConnected: boolean | undefined) => onlineManager.setOnline(isConnected === true)
  follow(getReachability())
  return subscribeToReachability(follow)
}
