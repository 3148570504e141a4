import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import type { RouteName } from '@/constants/routes'

/** Whether this stack, or one around it, has the screen: a button that leads to a part which the app lacks isn't shown. */
export function useLeadsTo(): (route: RouteName) => boolean {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  return route => {
    let place: NavigationProp<ParamListBase> | undefined = navigation
    while (place) {
      if (place.getState()?.routeNames.includes(route)) return true
      place = place.getParent()
    }
    return false
  }
}
