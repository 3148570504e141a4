/*
 * Builds the outer shell of the application, which works before the store is there. Safe area,
 * translations and theme come first, because the lock, blocked, problem and offline screens
 * already need them. Then the security provider, and inside it the store provider, receive their
 * screens as render functions and so needn't import them. The main view, with its optional crash
 * reports, sits innermost and can read the store.
 */
import { lazy, Suspense, useEffect } from 'react'
import { Dimensions } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { BaseStatusBar } from '@/design/components/BaseStatusBar'
import { TranslationProvider } from '@/i18n'
import { preloadWallet } from '@/navigation/AppContainer'
import { listenToLinks } from '@/navigation/incomingLinks'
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

// Part of what the wallet loads: what two bundles of the browser build share would weigh on its start.
const BackupWalletStack = lazy(async () => ({
  default: (await import('@/navigation/Wallet')).BackupWalletStack,
}))

/** A browser measures itself only after the first picture. */
const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
}

/** The first screen is on view by then. */
const PRELOAD_AFTER_MS = 500

/** What has to stand before the state exists. Each layer draws the next one once its own condition holds. */
export function StoreWrappedMain() {
  // Set up in the outermost component, so that links are listened for while a lock screen may
  // still be showing. What the function returns serves as the cleanup.
  useEffect(listenToLinks, [])
  useEffect(() => {
    // Loading the wallet's code straight away would compete with the first picture for time. The
    // delay is a fixed guess at when that is done, not a signal from the screen.
    const timer = setTimeout(preloadWallet, PRELOAD_AFTER_MS)
    // An unmount within the half second cancels the preload.
    return () => clearTimeout(timer)
  }, [])

  // The order of nesting is a dependency: a screen handed to a provider is drawn inside the layers
  // above it only. The lock screen can thus use the theme and the translations, but not the store,
  // whose provider is further in. The upgrade screen is loaded lazily and needs its own Suspense,
  // which shows nothing meanwhile.
  return (
    <SafeAreaProvider initialMetrics={firstMetrics}>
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
            renderUpgrade={props => (
              <Suspense>
                <BackupWalletStack {...props} />
              </Suspense>
            )}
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
