/*
 * Hosts the upgrade with a navigator, sheets and toasts of its own. One controller is created
 * here, above the navigator, and shared with both screens through the context; it asks for
 * navigation to the backup screen by callback and for the PIN through isAskingForPin. Because the
 * controller lives outside the keyed container, its state outlasts a restart of the screens.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { NavigationContainer, useNavigationContainerRef } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { Routes } from '@/constants/routes'
import { BaseModal } from '@/design/components/BaseModal'
import { BeneathSheets } from '@/design/components/SheetDialog'
import { BaseToast } from '@/design/toast/BaseToast'
import { hideSplash } from '@/platform/splash'
import type { SecurityLevelType } from '@/types'
import { StandaloneLockScreen } from '../StandaloneLockScreen'
import { MnemonicBackup } from './MnemonicBackup'
import { SecurityUpgrade_V2 } from './SecurityUpgrade_V2'
import { UpgradeContext, useUpgradeController } from './useUpgrade'

const Stack = createNativeStackNavigator<Record<string, undefined>>()

/** Stands in place of the application while its wallet is stored in the previous scheme. */
export function BackupWalletStack({ securityType }: { securityType: SecurityLevelType }) {
  const navigation = useNavigationContainerRef<Record<string, undefined>>()
  // The callback runs after phrases were read, by which time the container that fills the ref is
  // mounted.
  const upgrade = useUpgradeController(securityType, () =>
    navigation.navigate(Routes.SECURITY_UPGRADE_V2_MNEMONIC_BACKUP),
  )
  useEffect(() => {
    hideSplash({ fade: true }).catch(() => {})
  }, [])

  // A new round changes the key, so React builds the container afresh and the stack begins at its
  // first screen again. After a long absence round goes from 0 to 1, and an open backup screen is
  // gone. The PIN window stands beside the stack, so that either screen can call for it.
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <UpgradeContext value={upgrade}>
        <NavigationContainer key={upgrade.round} ref={navigation}>
          <BottomSheetModalProvider>
            <BeneathSheets>
              <Stack.Navigator id="BackupWalletStack" screenOptions={{ headerShown: false }}>
                <Stack.Screen name={Routes.SECURITY_UPGRADE_V2_HOME} component={SecurityUpgrade_V2} />
                <Stack.Screen name={Routes.SECURITY_UPGRADE_V2_MNEMONIC_BACKUP} component={MnemonicBackup} />
              </Stack.Navigator>
            </BeneathSheets>
            <BaseModal isOpen={upgrade.isAskingForPin} onClose={upgrade.cancelPin}>
              <StandaloneLockScreen onPinInserted={upgrade.enterPin} onBack={upgrade.cancelPin} />
            </BaseModal>
          </BottomSheetModalProvider>
        </NavigationContainer>
      </UpgradeContext>
      <BaseToast />
    </GestureHandlerRootView>
  )
}
