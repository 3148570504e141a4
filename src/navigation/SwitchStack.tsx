/*
 * Chooses at the root between onboarding and the opened wallet, according to the wallet status. In
 * the wallet branch the tabs form the base, and the other flows are siblings of TabStack, so they
 * cover the tab bar when pushed. Request, signing and ramp screens come from tables in
 * AppContainer and are registered under their keys.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AppBlockedScreen } from '@/app/overlays/AppBlockedScreen'
import { Routes } from '@/constants/routes'
import { useWalletStatus } from '@/security/ApplicationSecurityContext'
import { WALLET_STATUS } from '@/types'
import { AppContainer, HiddenCollections, rampFlows, requestScreens, signingScreens } from './AppContainer'
import { CreateWalletAppStack } from './CreateWalletAppStack'
import type { AnyRoutes } from './FeatureStack'
import { OnboardingStack } from './OnboardingStack'
import { settlingLayout } from './settlingLayout'

const Stack = createNativeStackNavigator<AnyRoutes>()

/** Onboarding, or the wallet with the full screens that lie over its tabs. */
export function SwitchStack() {
  // Any status other than FIRST_TIME_ACCESS selects the wallet branch. When the status changes,
  // the set of registered screens changes with it: the navigator drops OnboardingStack and falls
  // to TabStack, the first of the new set, without a navigate call.
  const isNew = useWalletStatus() === WALLET_STATUS.FIRST_TIME_ACCESS
  // The request and signing tables are merged before mapping, so a route found in both is
  // registered once, with the signing screen.
  return (
    <Stack.Navigator screenLayout={settlingLayout} screenOptions={{ headerShown: false }}>
      {isNew ? (
        <Stack.Screen name="OnboardingStack" component={OnboardingStack} />
      ) : (
        <>
          <Stack.Screen name="TabStack" component={AppContainer} />
          <Stack.Screen name={Routes.CREATE_WALLET_FLOW} component={CreateWalletAppStack} />
          <Stack.Screen
            name={Routes.BLACKLISTED_COLLECTIONS}
            component={HiddenCollections}
            options={{ presentation: 'modal' }}
          />
          <Stack.Screen name={Routes.BLOCKED_APP_SCREEN} component={AppBlockedScreen} />
          {Object.entries({ ...requestScreens, ...signingScreens }).map(([route, Screen]) => (
            <Stack.Screen key={route} name={route} component={Screen} />
          ))}
          {Object.entries(rampFlows).map(([route, Screen]) => (
            // No modals: those of iOS would lie over the app's sheets and notices.
            <Stack.Screen
              key={route}
              name={route}
              component={Screen}
              options={{ animation: 'slide_from_bottom' }}
            />
          ))}
        </>
      )}
    </Stack.Navigator>
  )
}
