import type { NavigationContainerRef } from '@react-navigation/native'

/** The navigation library hears the phone's back button itself. */
export function useSystemBack(_navigation: NavigationContainerRef<ReactNavigation.RootParamList>) {}
