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
  const navigation = useNavigation<{
    navigate: (stack: 'TabStack', target: object, options: object) => void
  }>()
  return useCallback(
    <Name extends RouteName>(tab: Tab, screen: Name, ...[params]: ParamsOf<Name>) =>
      // Through the stack that holds the tabs: what lies above them is closed on the way.
      navigation.navigate(
        'TabStack',
        { screen: tab, params: { screen, params, initial: false, pop: true } },
        { pop: true },
      ),
    [navigation],
  )
}
