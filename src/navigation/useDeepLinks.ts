import { getActionFromState, type NavigationContainerRef } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { stateOfLink } from '@/components/DApps/deepLinks'
import { useRequestOnView } from '@/dapps/useRequestOnView'
import { WalletConnectUtils } from '@/dapps/walletConnect/WalletConnectUtils'
import { useIsConfirming } from '@/transactions/identity/confirming'
import { followLinks } from './incomingLinks'
import { tabs } from './tabs'

const tabNames = tabs.map(({ name }) => name)

/**
 * Follows links to screens, once the returned function has been called: the navigation is ready then. A link that
 * comes while the user confirms a payment, or looks at what a dApp asks, waits until that is over: it would close
 * the request, which counts as a refusal.
 */
export function useDeepLinks(navigation: NavigationContainerRef<ReactNavigation.RootParamList>) {
  const [isReady, setIsReady] = useState(false)
  const isConfirming = useIsConfirming()
  const isAsked = useRequestOnView()?.step !== undefined
  const mustWait = isConfirming || isAsked
  useEffect(() => {
    if (!isReady || mustWait) return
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
  }, [navigation, isReady, mustWait])
  return useCallback(() => setIsReady(true), [])
}
