/*
 * Connects the stored preferences and the state of the device to the running application, then
 * stacks the providers that the screens depend on. Effects pass connectivity and app state to the
 * query library, choose the language and switch analytics on or off. The tree itself appears only
 * once the fonts have settled, with the chain's providers outermost and the navigation around
 * sheets, screens and toasts.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { useEffect } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { FeatureFlagsProvider } from '@/chain/featureFlags/FeatureFlagsProvider'
import { LinkraContextProvider } from '@/chain/node/LinkraContextProvider'
import { ServerDataProvider } from '@/chain/ServerDataProvider'
import { useFontsSettled } from '@/design/artwork/fonts'
import { BaseToast } from '@/design/toast/BaseToast'
import { useI18nContext } from '@/i18n'
import { NavigationProvider } from '@/navigation/NavigationProvider'
import { getDeviceLocales } from '@/platform/deviceInfo'
import { setPageLanguage } from '@/platform/pageLanguage'
import { AnalyticsUtils } from '@/store/analytics/AnalyticsUtils'
import { useAppSelector } from '@/store/hooks'
import { selectAnalyticsTrackingEnabled, selectLanguage } from '@/store/selectors/preferenceSelectors'
import { toTag } from '@/utils/toTag'
import { chooseLocale } from './chooseLocale'
import { EntryPoint } from './EntryPoint'
import { followAppState } from './followAppState'
import { followReachability } from './followReachability'
import { ErrorBoundary } from './overlays/ErrorBoundary'
import { AppResetProvider } from './reset/AppResetProvider'

export function Main() {
  const { locale, setLocale } = useI18nContext()
  const language = useAppSelector(selectLanguage)
  const isAnalyticsAllowed = useAppSelector(selectAnalyticsTrackingEnabled)

  // Both functions report the current state at once and return their unsubscribe function, which
  // React calls as the cleanup on unmount.
  useEffect(followReachability, [])
  useEffect(followAppState, [])
  // Runs again when the stored language changes. With none stored, a device set to `en-GB` gives
  // `en`.
  useEffect(() => setLocale(chooseLocale(language, getDeviceLocales())), [language, setLocale])
  // Follows the locale in use, not the stored preference, so the page also gets the right tag when
  // the device decided.
  useEffect(() => setPageLanguage(toTag(locale)), [locale])
  // Withdrawn consent takes effect at once: the effect runs again with the new value and stops the
  // analytics.
  useEffect(() => {
    if (isAnalyticsAllowed) AnalyticsUtils.initialize()
    else AnalyticsUtils.stop()
  }, [isAnalyticsAllowed])

  // This hook has to stay below the others and ahead of any return, so that each render calls the
  // same hooks in the same order. The effects above run even while nothing is drawn.
  if (!useFontsSettled()) return null
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <LinkraContextProvider>
        <ServerDataProvider>
          <FeatureFlagsProvider>
            <AppResetProvider>
              <NavigationProvider>
                {/* Sheets and toasts are drawn by their hosts, outside of the screens that open them. */}
                <ErrorBoundary>
                  <BottomSheetModalProvider>
                    <EntryPoint />
                  </BottomSheetModalProvider>
                  <BaseToast />
                </ErrorBoundary>
              </NavigationProvider>
            </AppResetProvider>
          </FeatureFlagsProvider>
        </ServerDataProvider>
      </LinkraContextProvider>
    </GestureHandlerRootView>
  )
}
