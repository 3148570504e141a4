import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'
import { useNavAnimation } from '@/components/hooks/useNavAnimation'
import type { RouteName } from '@/constants/routes'

/** What a screen takes is typed beside it: the navigators only know names. */
export type AnyRoutes = Record<string, object | undefined>

const Stack = createNativeStackNavigator<AnyRoutes>()

/** Full pages that draw their own headers. The first one is shown at entry. */
export function FeatureStack({ screens }: { screens: Partial<Record<RouteName, ComponentType>> }) {
  return (
    <Stack.Navigator screenOptions={{ headerShown: false, ...useNavAnimation() }}>
      {Object.entries(screens).map(([route, screen]) => (
        <Stack.Screen key={route} name={route} component={screen} />
      ))}
    </Stack.Navigator>
  )
}
