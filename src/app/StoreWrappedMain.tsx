import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { BaseStatusBar } from '@/design/components/BaseStatusBar'
import { TranslationProvider } from '@/i18n'
import { AnimatedSplashScreen } from '@/screens/Security/AnimatedSplashScreen'
import { StandaloneAppBlockedScreen } from '@/screens/Security/StandaloneAppBlockedScreen'
import { StandaloneLockScreen } from '@/screens/Security/StandaloneLockScreen'
import { UnlockProblemScreen } from '@/screens/Security/UnlockProblemScreen'
import { UnreadableWalletScreen } from '@/screens/Security/UnreadableWalletScreen'
import { ApplicationSecurityProvider } from '@/security/ApplicationSecurityProvider'
import { PersistedThemeProvider } from '@/store/caches/PersistedThemeProvider'
import { StoreContextProvider } from '@/store/StoreContextProvider'
import { InternetDownScreen } from './overlays/InternetDownScreen'
import { SplashScreen } from './overlays/SplashScreen'
import { SentryInitialedMain } from './SentryInitialedMain'

/** What has to stand before the state exists. Each layer draws the next one once its own condition holds. */
export function StoreWrappedMain() {
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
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
            renderOfflineScreen={() => <InternetDownScreen />}
          >
            <StoreContextProvider
              renderSplash={application => <SplashScreen>{application}</SplashScreen>}
              renderUnreadable={props => <UnreadableWalletScreen {...props} />}
            >
              <SentryInitialedMain />
            </StoreContextProvider>
          </ApplicationSecurityProvider>
        </PersistedThemeProvider>
      </TranslationProvider>
    </SafeAreaProvider>
  )
}
