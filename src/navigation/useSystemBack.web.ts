/*
 * Makes the browser's back button go back in the navigation, and answers false while that isn't
 * ready or has nowhere to go back to.
 */
import type { NavigationContainerRef } from '@react-navigation/native'
import { useEffect } from 'react'
import { listenToBackButton } from '@/design/hooks/backButton'

/** The navigation library knows no back button in browsers. */
export function useSystemBack(navigation: NavigationContainerRef<ReactNavigation.RootParamList>) {
  useEffect(
    () =>
      listenToBackButton(() => {
        if (!navigation.isReady() || !navigation.canGoBack()) return false
        navigation.goBack()
        return true
      }),
    [navigation],
  )
}
