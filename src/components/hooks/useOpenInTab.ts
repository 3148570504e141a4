import { useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'
import type { RouteName } from '@/constants/routes'

type Params = ReactNavigation.RootParamList
type Tab = 'HomeStack' | 'NFTStack' | 'DiscoverStack' | 'HistoryStack' | 'SettingsStack'
type ParamsOf<Name extends keyof Params> = undefined extends Params[Name]
  ? [params?: Params[Name]]
  : [params: Params[Name]]

/** Opens a screen of another tab, with that tab's first screen beneath it, so that going back leads there. */
export function useOpenInTab() {
  const navigation = useNavigation<{ navigate: (tab: Tab, target: object) => void }>()
  return useCallback(
    <Name extends RouteName>(tab: Tab, screen: Name, ...[params]: ParamsOf<Name>) =>
      navigation.navigate(tab, { screen, params, initial: false, pop: true }),
    [navigation],
  )
}
