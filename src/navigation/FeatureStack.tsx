import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ComponentType, ReactElement } from 'react'
import { useBrowserTab } from '@/components/DApps/useBrowserTab'
import { useNavAnimation } from '@/components/hooks/useNavAnimation'
import { type RouteName, Routes } from '@/constants/routes'
import { InAppLinkContext } from '@/design/components/InAppLinkContext'
import { settlingLayout } from './settlingLayout'

/** What a screen takes is typed beside it: the navigators only know names. */
export type AnyRoutes = Record<string, object | undefined>

/**
 * A screen by its route: `[Routes.SWAP]: () => SwapScreen`, with an ordinary `import` of it above. Its module, and
 * all that only it imports, runs when the screen first opens, so a row costs the start nothing. No `import()`
 * here: the browser build would load what such a screen shares with others at the start.
 */
export type Screens = Partial<Record<RouteName, () => ComponentType>>

const Stack = createNativeStackNavigator<AnyRoutes>()

// Called as a function by the navigator: hooks need a component of their own.
const browsingLayout = ({ children }: { children: ReactElement }) => (
  <InAppLinks>{settlingLayout({ children })}</InAppLinks>
)

function InAppLinks({ children }: { children: ReactElement }) {
  const { navigateWithTab } = useBrowserTab()
  return <InAppLinkContext value={navigateWithTab}>{children}</InAppLinkContext>
}

/** Full pages that draw their own headers. The first one is shown at entry. */
export function FeatureStack({ screens }: { screens: Screens }) {
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false, ...useNavAnimation() }}
      screenLayout={Routes.BROWSER in screens ? browsingLayout : settlingLayout}
    >
      {Object.entries(screens).map(([route, getScreen]) => (
        <Stack.Screen key={route} name={route} getComponent={getScreen} />
      ))}
    </Stack.Navigator>
  )
}
