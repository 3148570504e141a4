import { focusManager } from '@tanstack/react-query'
import { getAppState, subscribeToAppState } from '@/platform/appState'
import { AppStateType } from '@/types'

/**
 * What went stale while the app was away is fetched when it comes back. A system prompt over the app makes it
 * inactive: that isn't away.
 */
export function followAppState(): () => void {
  const follow = (state: AppStateType) => focusManager.setFocused(state !== AppStateType.BACKGROUND)
  follow(getAppState())
  return subscribeToAppState(follow)
}
