import { getActionFromState, type NavigationContainerRef } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { stateOfLink } from '@/components/DApps/deepLinks'
import { WalletConnectUtils } from '@/dapps/walletConnect/WalletConnectUtils'
import { followLinks } from './incomingLinks'
import { tabs } from './tabs'
import { useMustStay } from './useMustStay'

const tabNames = tabs.map(({ name }) => name)

/**
 * Follows links to screens, once the returned function has been called: the navigation is ready then. A link that
 * comes while the user must stay waits until that is over.
 */
export function useDeepLinks(navigation: NavigationContainerRef<ReactNavigation.RootParamList>) {
  const [isReady, setIsReady] = useState(false)
  const mustStay = useMustStay()
  useEffect(() => {
    if (!isReady || mustStay) return
    return followLinks(link => {
      if (WalletConnectUtils.findPairingUri(link)) return false
      const state = stateOfLink(link, tabNames)
      // Before there is a wallet, a link has nowhere to go.
      if (state && navigation.getRootState()?.routeNames.includes('TabStack')) {
        const action = getActionFromState(state)
        if (action) navigation.dispatch(action)
      }
      return true
    })
  }, [navigation, isReady, mustStay])
  return useCallback(() => setIsReady(true), [])
}
