import { useNavigation } from '@react-navigation/native'
import type { RouteName } from '@/constants/routes'

/** Whether this stack has the screen: a button that leads to a part which the app lacks isn't shown. */
export function useLeadsTo(): (route: RouteName) => boolean {
  const navigation = useNavigation()
  return route => navigation.getState()?.routeNames.some(name => name === route) ?? false
}
