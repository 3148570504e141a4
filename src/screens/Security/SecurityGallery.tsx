/*
 * Runs the security screens as a small application for development, with sample wallets. The
 * security provider stands outside the store provider and picks the screen for a locked, blocked,
 * troubled, offline or upgrading wallet; once it lets through, the store opens and `Application`
 * mounts the navigation. `Start` then shows `Onboarding` or `Wallet` depending on the wallet
 * status, so creating wallets or resetting moves between the two without navigating.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { NavigationContainer, useNavigation } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useState } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Layout } from '@/components/Layout/Layout'
import { AppResetContext } from '@/components/Security/AppResetContext'
import { CreatePasswordModal } from '@/components/Security/CreatePasswordModal'
import { RequireUserPassword } from '@/components/Security/RequireUserPassword'
import { Routes } from '@/constants/routes'
import { useFontsSettled } from '@/design/artwork/fonts'
import { BaseButton } from '@/design/components/BaseButton'
import { BaseStatusBar } from '@/design/components/BaseStatusBar'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useDisclosure } from '@/design/hooks/useDisclosure'
import { BaseToast } from '@/design/toast/BaseToast'
import { TranslationProvider } from '@/i18n'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { ApplicationSecurityProvider } from '@/security/ApplicationSecurityProvider'
import { PersistedThemeProvider } from '@/store/caches/PersistedThemeProvider'
import { useAppDispatch } from '@/store/hooks'
import { StoreContextProvider } from '@/store/StoreContextProvider'
import { addAccount, setSelectedAccount } from '@/store/slices/accountSlice'
import { addDevice } from '@/store/slices/deviceSlice'
import { useCheckIdentity } from '@/transactions/identity/useCheckIdentity'
import { DEVICE_TYPE, SecurityLevelType, WALLET_STATUS } from '@/types'
import { AnimatedSplashScreen } from './AnimatedSplashScreen'
import { PrivacyScreen } from './PrivacyScreen'
import { ResetAppScreen } from './ResetAppScreen'
import { StandaloneAppBlockedScreen } from './StandaloneAppBlockedScreen'
import { StandaloneLockScreen } from './StandaloneLockScreen'
import { UnlockProblemScreen } from './UnlockProblemScreen'
import { UnreadableWalletScreen } from './UnreadableWalletScreen'
import { BackupWalletStack } from './upgrade/BackupWalletStack'
import { OldWalletButtons } from './upgrade/OldWalletButtons'

/**
 * Route names are plain strings here, so the compiler doesn't check that a screen is registered or
 * that its parameters fit.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>()

/**
 * One wallet from a phrase and one from a private key, the second already marked as backed up, so
 * that the privacy screen shows rows in different states.
 */
const wallets = [
  {
    rootAddress: '0xf077b491b355e64048ce21e3a6fc4751eeea77fa',
    alias: 'Savings',
    type: DEVICE_TYPE.LOCAL_MNEMONIC,
  },
  {
    rootAddress: '0x435933c8064b4ae76be665428e0307ef2ccfbd68',
    alias: 'Pocket money',
    type: DEVICE_TYPE.LOCAL_PRIVATE_KEY,
    isBackedUpManual: true,
  },
]

/** Stands in for wallet creation: real keys, wallets without a secret. */
function Onboarding() {
  // Works before any wallet exists because `StoreContextProvider` already surrounds this
  // component.
  const dispatch = useAppDispatch()
  const { migrateOnboarding } = useApplicationSecurity()
  const modal = useDisclosure()

  // The PIN is passed for `SECRET` only; the biometric button calls this without one.
  const create = async (type: SecurityLevelType.SECRET | SecurityLevelType.BIOMETRIC, pin?: string) => {
    // Closes the PIN dialog first, so it doesn't lie over the screen while the keys are made.
    modal.onClose()
    // The wallets are added in the callback and not after the call, which leaves it to the
    // migration when they enter the store.
    await migrateOnboarding(type, pin, () => {
      wallets.forEach((wallet, position) => {
        const { rootAddress } = wallet
        // The device goes in before its account, which refers to it by `rootAddress`. The position
        // in the list serves as both order and index, so the two wallets get 0 and 1.
        dispatch(addDevice({ ...wallet, index: position, position }))
        dispatch(
          addAccount({ address: rootAddress, rootAddress, alias: wallet.alias, index: 0, visible: true }),
        )
      })
      // Comes last, when the account it names has been added. The fallback satisfies the type of
      // an indexed access; the list is constant and has a first entry.
      dispatch(setSelectedAccount({ address: wallets[0]?.rootAddress ?? '' }))
    })
  }
  return (
    <BaseView gap={12}>
      <BaseButton testID="create-with-pin" title="Create with a PIN" action={modal.onOpen} />
      <BaseButton
        testID="create-with-biometrics"
        title="Create with biometrics"
        action={() => create(SecurityLevelType.BIOMETRIC)}
      />
      <OldWalletButtons />
      <CreatePasswordModal
        isOpen={modal.isOpen}
        onClose={modal.onClose}
        onSuccess={pin => create(SecurityLevelType.SECRET, pin)}
      />
    </BaseView>
  )
}

/**
 * Stands for an unlocked wallet: it leads to the real screens, locks the application and tries the
 * identity check.
 */
function Wallet() {
  const { navigate } = useNavigation()
  const { lockApplication } = useApplicationSecurity()
  // Collected and not replaced, so that the text at `outcomes` shows how often and in which order
  // the identity check has answered.
  const [outcomes, setOutcomes] = useState<string[]>([])
  // Builds on the held list and not on the one of this render, so two reports in quick succession
  // both stay.
  const report = (outcome: string) => setOutcomes(held => [...held, outcome])
  // The hook decides whether a PIN is needed and reports the result; this component only has to
  // draw the prompt at the end and connect it to the hook's state.
  const identity = useCheckIdentity({
    // The PIN may be missing on success, and the outcome notes just whether there was one and
    // never the PIN itself.
    onIdentityConfirmed: pin => report(pin ? 'confirmed with a PIN' : 'confirmed without a PIN'),
    onCancel: () => report('cancelled'),
    allowAutoPassword: false,
  })
  return (
    <BaseView gap={12}>
      <BaseButton
        testID="open-privacy"
        title="Privacy & Security"
        action={() => navigate(Routes.SETTINGS_PRIVACY)}
      />
      <BaseButton testID="open-reset" title="Reset" action={() => navigate(Routes.RESET_APP)} />
      <BaseButton
        testID="check-identity"
        title="Check identity"
        action={identity.checkIdentityBeforeOpening}
      />
      <BaseButton testID="lock" title="Lock" action={lockApplication} />
      <BaseText testID="outcomes">{outcomes.join(', ')}</BaseText>
      <RequireUserPassword
        isOpen={identity.isPasswordPromptOpen}
        onClose={identity.handleClosePasswordModal}
        onSuccess={identity.onPasswordSuccess}
      />
    </BaseView>
  )
}

/**
 * The status is read on each change, so the content switches in place while the route stays the
 * same.
 */
function Start() {
  const { walletStatus } = useApplicationSecurity()
  const isNew = walletStatus === WALLET_STATUS.FIRST_TIME_ACCESS
  return <Layout noBackButton title={walletStatus} body={isNew ? <Onboarding /> : <Wallet />} />
}

function Application() {
  // `resetApplication` comes from the security provider and is handed down by context, which is
  // how `ResetAppScreen` reaches it without a route parameter.
  const { securityType, resetApplication } = useApplicationSecurity()
  // The lock screen in `SecurityGallery` plays the logo animation itself, so with a PIN the
  // application just fades in; any other type gets the logo here. The choice is made when this
  // mounts: creating a wallet or changing the method later doesn't alter it.
  return (
    <AnimatedSplashScreen playAnimation useFadeOutAnimation={securityType === SecurityLevelType.SECRET}>
      <AppResetContext value={resetApplication}>
        <NavigationContainer>
          <BottomSheetModalProvider>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Start" component={Start} />
              <Stack.Screen name={Routes.SETTINGS_PRIVACY} component={PrivacyScreen} />
              <Stack.Screen name={Routes.RESET_APP} component={ResetAppScreen} />
            </Stack.Navigator>
          </BottomSheetModalProvider>
        </NavigationContainer>
      </AppResetContext>
    </AnimatedSplashScreen>
  )
}

/** For development: the real vault and every screen around it, without the rest of the application. */
export function SecurityGallery() {
  // Nothing mounts until the fonts are settled, neither the vault nor the store, so no text is
  // drawn before that.
  if (!useFontsSettled()) return null
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <TranslationProvider>
          <PersistedThemeProvider>
            <BaseStatusBar />
            <ApplicationSecurityProvider
              renderLockScreen={props => (
                <AnimatedSplashScreen playAnimation useFadeOutAnimation={false}>
                  <StandaloneLockScreen {...props} />
                </AnimatedSplashScreen>
              )}
              renderBlockedScreen={props => <StandaloneAppBlockedScreen {...props} />}
              renderProblemScreen={props => <UnlockProblemScreen {...props} />}
              renderOfflineScreen={() => <BaseText>Offline</BaseText>}
              renderUpgrade={props => <BackupWalletStack {...props} />}
            >
              <StoreContextProvider
                renderSplash={application => application}
                renderUnreadable={props => <UnreadableWalletScreen {...props} />}
              >
                <Application />
              </StoreContextProvider>
            </ApplicationSecurityProvider>
            <BaseToast />
          </PersistedThemeProvider>
        </TranslationProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}
