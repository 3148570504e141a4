/*
 * Mounts the wallet screens under the providers they need, without the rest of the app. Control
 * passes from the outside in: fonts, then theme and translations, then the security provider,
 * which decides whether the lock screen or the application is shown, then the store, the queries
 * and the feature flags. Only inside all of these does the navigator mount, and the wallet status
 * picks its first screen.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { QueryClientProvider } from '@tanstack/react-query'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { FeatureFlagsProvider } from '@/chain/featureFlags/FeatureFlagsProvider'
import { queryClient } from '@/chain/queryClient'
import { Routes } from '@/constants/routes'
import { useFontsSettled } from '@/design/artwork/fonts'
import { BaseActivityIndicator } from '@/design/components/BaseActivityIndicator'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseStatusBar } from '@/design/components/BaseStatusBar'
import { BaseTextInput } from '@/design/components/BaseTextInput'
import { ThemeModeContext } from '@/design/theme/ThemeModeContext'
import { BaseToast } from '@/design/toast/BaseToast'
import { TranslationProvider } from '@/i18n'
import { useWalletStatus } from '@/security/ApplicationSecurityContext'
import { ApplicationSecurityProvider } from '@/security/ApplicationSecurityProvider'
import { useAppSelector } from '@/store/hooks'
import { StoreContextProvider } from '@/store/StoreContextProvider'
import { ThemeEnum, WALLET_STATUS } from '@/types'
import { WalletDetailScreen } from './detail/WalletDetailScreen'
import { ImportLocalWallet } from './import/ImportLocalWallet'
import { WalletManagementScreen } from './management/WalletManagementScreen'
import { WelcomeScreen } from './welcome/WelcomeScreen'

/**
 * Any route name with any params object passes the type check here, so a wrong name or missing
 * param shows up only at run time.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>()

/**
 * Kept apart from the gallery because its hooks read the security context and the store, which
 * exist only below the providers mounted there.
 */
function Screens() {
  // Also the container's key: when the status leaves first access, the key goes from "true" to
  // "false", React mounts a new container, and the onboarding history is gone with the old one.
  const isOnboarding = useWalletStatus() === WALLET_STATUS.FIRST_TIME_ACCESS
  // Work anywhere in these screens can raise this flag in the store; one indicator beside the
  // navigator answers for them all.
  const isAppLoading = useAppSelector(state => state.cache.isAppLoading)
  return (
    <NavigationContainer key={String(isOnboarding)}>
      <BottomSheetModalProvider>
        <BaseStatusBar />
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          {isOnboarding ? (
            <Stack.Screen name={Routes.WELCOME} component={WelcomeScreen} />
          ) : (
            <Stack.Screen name={Routes.WALLET_MANAGEMENT} component={WalletManagementScreen} />
          )}
          <Stack.Screen name={Routes.WALLET_DETAILS} component={WalletDetailScreen} />
          <Stack.Screen name={Routes.IMPORT_MNEMONIC} component={ImportLocalWallet} />
        </Stack.Navigator>
        <BaseActivityIndicator isVisible={isAppLoading} />
      </BottomSheetModalProvider>
    </NavigationContainer>
  )
}

/** For development: from the first wallet on, over the real vault and store. */
export function WalletsGallery() {
  // Nothing is drawn before the fonts settle. The lock screen below has no confirm button: the
  // sixth character submits the PIN, and shorter input does nothing. States whose renderer returns
  // null leave the screen empty. The toast sits outside the security provider, so it can show in
  // any of those states.
  if (!useFontsSettled()) return null
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <ThemeModeContext value={ThemeEnum.SYSTEM}>
          <TranslationProvider>
            <ApplicationSecurityProvider
              renderLockScreen={({ onPinInserted }) => (
                <BaseSafeArea grow={1}>
                  <BaseTextInput
                    testID="unlock"
                    placeholder="PIN"
                    setValue={pin => pin.length === 6 && void onPinInserted(pin)}
                  />
                </BaseSafeArea>
              )}
              renderBlockedScreen={() => null}
              renderProblemScreen={({ retry }) => <BaseButton testID="retry" title="Retry" action={retry} />}
              renderOfflineScreen={() => null}
              renderUpgrade={() => null}
            >
              <StoreContextProvider renderSplash={application => application} renderUnreadable={() => null}>
                <QueryClientProvider client={queryClient}>
                  <FeatureFlagsProvider>
                    <Screens />
                  </FeatureFlagsProvider>
                </QueryClientProvider>
              </StoreContextProvider>
            </ApplicationSecurityProvider>
            <BaseToast />
          </TranslationProvider>
        </ThemeModeContext>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}
