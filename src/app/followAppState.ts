import { focusManager } from '@tanstack/react-query'
import { distrustFuture } from '@/chain/clientPersister'
import { queryClient } from '@/chain/queryClient'
import { getAppState, subscribeToAppState } from '@/platform/appState'
import { AppStateType } from '@/types'

/**
 * What went stale while the app was away is fetched when it comes back. A system prompt over the app makes it
 * inactive: that isn't away.
 */
export function followAppState(): () => void {
  const follow = (state: AppStateType) => {
    const isFocused = state !== AppStateType.BACKGROUND
    // The clock may have been set meanwhile.
    if (isFocused) distrustFuture(queryClient)
    focusManager.setFocused(isFocused)
  }
  follow(getAppState())
  return subscribeToAppState(follow)
}
