import { useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import type { RouteName } from '@/constants/routes'

type Tab = 'HomeStack' | 'NFTStack' | 'DiscoverStack' | 'HistoryStack' | 'SettingsStack'

/** Opens a screen of another tab, with that tab's first screen beneath it, so that going back leads there. */
export function useOpenInTab() {
  const navigation = useNavigation()
  return useCallback(
    (tab: Tab, screen: RouteName, params?: object) =>
      navigation.navigate(tab, { screen, params, initial: false, pop: true }),
    [navigation],
  )
}
