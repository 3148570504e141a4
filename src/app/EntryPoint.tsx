/*
 * Puts the last layers around the navigation: an error boundary, the autolock, the animated
 * splash, the loading overlay and the host beneath the sheets. When it mounts, it hides the native
 * splash without a fade, so that the animated one takes over, and reports the application as
 * ready.
 */
import { useLayoutEffect } from 'react'
import { BeneathSheets } from '@/design/components/SheetDialog'
import { SwitchStack } from '@/navigation/SwitchStack'
import { hideSplash } from '@/platform/splash'
import { AnimatedSplashScreen } from '@/screens/Security/AnimatedSplashScreen'
import { useApplicationSecurity } from '@/security/ApplicationSecurityContext'
import { SecurityLevelType } from '@/types'
import { AppLoader } from './overlays/AppLoader'
import { ErrorBoundary } from './overlays/ErrorBoundary'
import { PlatformAutolock } from './PlatformAutolock'

/** The innermost shell: from here on the screens take over. */
export function EntryPoint() {
  const { securityType, setIsAppReady } = useApplicationSecurity()

  // Before the first picture: otherwise the splash would be painted once more.
  useLayoutEffect(() => {
    // Not awaited, and a failure is swallowed: a splash that can't be hidden must not keep the
    // application from becoming ready.
    hideSplash({ fade: false }).catch(() => {})
    setIsAppReady(true)
  }, [setIsAppReady])

  return (
    <ErrorBoundary>
      <PlatformAutolock>
        <AnimatedSplashScreen playAnimation useFadeOutAnimation={securityType === SecurityLevelType.SECRET}>
          <AppLoader>
            <BeneathSheets>
              <SwitchStack />
            </BeneathSheets>
          </AppLoader>
        </AnimatedSplashScreen>
      </PlatformAutolock>
    </ErrorBoundary>
  )
}
