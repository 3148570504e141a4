/*
 * Owns the navigation container, feeds it the app's theme and keeps the stored screen name in step
 * with the focused route. Deep links and the system back action work through the same container
 * ref.
 */
import { DefaultTheme, NavigationContainer, useNavigationContainerRef } from '@react-navigation/native'
import { type ReactNode, useMemo } from 'react'
import { useStore } from 'react-redux'
import { useTheme } from '@/design/theme/useTheme'
import { setCurrentMountedScreen } from '@/store/actions/appActions'
import { useAppDispatch } from '@/store/hooks'
import type { RootState } from '@/store/reducer'
import { selectCurrentScreen } from '@/store/selectors/preferenceSelectors'
import { useDeepLinks } from './useDeepLinks'
import { useSystemBack } from './useSystemBack'

/** Tells the state which screen is on view: the tab bar goes by it. */
export function NavigationProvider({ children }: { children: ReactNode }) {
  const { isDark, colors } = useTheme()
  const theme = useMemo(() => ({ ...DefaultTheme, dark: isDark, colors }), [isDark, colors])
  const navigation = useNavigationContainerRef()
  const dispatch = useAppDispatch()
  const { getState } = useStore<RootState>()
  const openInitialLink = useDeepLinks(navigation)
  useSystemBack(navigation)

  const recordScreen = () => {
    const name = navigation.getCurrentRoute()?.name
    // Changes that leave the focused name alone, such as new params, cause no dispatch. Reading
    // getState here avoids a subscription that would render the provider again.
    if (name && name !== selectCurrentScreen(getState())) dispatch(setCurrentMountedScreen(name))
  }
  // onStateChange doesn't report the initial state, so the first screen is recorded here, before a
  // link can move on from it.
  const onReady = () => {
    recordScreen()
    openInitialLink()
  }
  return (
    <NavigationContainer ref={navigation} theme={theme} onReady={onReady} onStateChange={recordScreen}>
      {children}
    </NavigationContainer>
  )
}
