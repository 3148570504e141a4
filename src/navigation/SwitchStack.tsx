import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { AppBlockedScreen } from '@/app/overlays/AppBlockedScreen'
import { Routes } from '@/constants/routes'
import { DappChangeAccountScreen } from '@/screens/DappRequests/DappChangeAccountScreen'
import { SendTransactionScreen } from '@/screens/DappRequests/SendTransactionScreen'
import { SignDataMessageScreen } from '@/screens/DappRequests/SignDataMessageScreen'
import { SignMessageScreen } from '@/screens/DappRequests/SignMessageScreen'
import { useWalletStatus } from '@/security/ApplicationSecurityContext'
import { WALLET_STATUS } from '@/types'
import { AppContainer, HiddenCollections } from './AppContainer'
import { CreateWalletAppStack } from './CreateWalletAppStack'
import type { AnyRoutes, Screens } from './FeatureStack'
import { OnboardingStack } from './OnboardingStack'

const Stack = createNativeStackNavigator<AnyRoutes>()

const requestScreens: Screens = {
  [Routes.CONNECTED_APP_SEND_TRANSACTION_SCREEN]: () => SendTransactionScreen,
  [Routes.CONNECTED_APP_SIGN_TYPED_MESSAGE_SCREEN]: () => SignDataMessageScreen,
  [Routes.CONNECTED_APP_SIGN_MESSAGE_SCREEN]: () => SignMessageScreen,
  [Routes.DAPP_CHANGE_ACCOUNT_SCREEN]: () => DappChangeAccountScreen,
}

/** Onboarding, or the wallet with the full screens that lie over its tabs. */
export function SwitchStack() {
  const isNew = useWalletStatus() === WALLET_STATUS.FIRST_TIME_ACCESS
  return (
    <Stack.Navigator screenOptions={{ headerShown: false }}>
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
          {Object.entries(requestScreens).map(([route, getScreen]) => (
            <Stack.Screen key={route} name={route} getComponent={getScreen} />
          ))}
        </>
      )}
    </Stack.Navigator>
  )
}
