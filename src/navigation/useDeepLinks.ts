import { getActionFromState, type NavigationContainerRef } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { getInitialLink, subscribeToLinks } from '@/platform/links'
import { ERROR_EVENTS } from '@/types'
import { warn } from '@/utils/logger'
import { stateOfLink } from './deepLinks'
import { tabs } from './tabs'

const tabNames = tabs.map(({ name }) => name)
let isInitialLinkTaken = false

/** Follows links while the application runs. The returned function follows the one that started it. */
export function useDeepLinks(navigation: NavigationContainerRef<ReactNavigation.RootParamList>) {
  const open = useCallback(
    (link: string | null) => {
      const state = link && stateOfLink(link, tabNames)
      // Before there is a wallet, a link has nowhere to go.
      if (!state || !navigation.getRootState()?.routeNames.includes('TabStack')) return
      const action = getActionFromState(state)
      if (action) navigation.dispatch(action)
    },
    [navigation],
  )
  useEffect(() => subscribeToLinks(open), [open])

  return useCallback(() => {
    // The application is built afresh after every unlock: it must not go there again.
    if (isInitialLinkTaken) return
    isInitialLinkTaken = true
    getInitialLink().then(open, cause => warn(ERROR_EVENTS.UNIVERSAL_LINK, cause))
  }, [open])
}
