/*
 * Wraps a set of screens in the providers they need and puts them in one native stack. The store
 * and theme are fixed when the frame mounts, and the address may choose the theme and the first
 * route. Nothing is drawn until the fonts have settled. The toast host sits beside the store's
 * provider, not inside it, but still within theme and translations.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { QueryClientProvider } from '@tanstack/react-query'
import { type ComponentType, useState } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { FeatureFlagsProvider } from '@/chain/featureFlags/FeatureFlagsProvider'
import { queryClient } from '@/chain/queryClient'
import { useFontsSettled } from '@/design/artwork/fonts'
import { BaseStatusBar } from '@/design/components/BaseStatusBar'
import { ThemeModeContext } from '@/design/theme/ThemeModeContext'
import { BaseToast } from '@/design/toast/BaseToast'
import { TranslationProvider } from '@/i18n'
import type { AppStore } from '@/store/createAppStore'
import { ThemeEnum } from '@/types'
import { createSampleStore } from './sampleStore'

/**
 * Route names come from `screens` at run time, so the type accepts any string.
 */
const Stack = createNativeStackNavigator<Record<string, object | undefined>>()

/**
 * A runtime may lack `window`, or have one without `location`; both give an empty query, and so
 * the defaults.
 */
const query = () => new URLSearchParams(typeof window === 'undefined' ? '' : window.location?.search)
/**
 * `theme=dark` or `theme=light` picks a mode; another value, or none, falls through to the
 * system's.
 */
const modes: Record<string, ThemeEnum> = { dark: ThemeEnum.DARK, light: ThemeEnum.LIGHT }

type Props = {
  /** By route name; the first one shows, or the one that the address names: `&screen=Name`. */
  screens: Record<string, ComponentType>
  /**
   * Called once for each mounted frame; passing another function later has no effect.
   */
  createStore?: () => AppStore
}

/** For development: screens and components with a store, texts, navigation, sheets and toasts around them. */
export function GalleryFrame({ screens, createStore = createSampleStore }: Props) {
  // Made in the state initialiser, because a new store on each render would lose what the screens
  // had dispatched.
  const [store] = useState(() => createStore())
  const [mode] = useState(() => modes[query().get('theme') ?? ''] ?? ThemeEnum.SYSTEM)
  // The last hook in this component: returning before another hook would change the hook order
  // between renders.
  if (!useFontsSettled()) return null
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <TranslationProvider>
          <ThemeModeContext value={mode}>
            <Provider store={store}>
              <QueryClientProvider client={queryClient}>
                <FeatureFlagsProvider>
                  <NavigationContainer>
                    <BottomSheetModalProvider>
                      <BaseStatusBar />
                      <Stack.Navigator
                        screenOptions={{ headerShown: false }}
                        initialRouteName={query().get('screen') ?? undefined}
                      >
                        {Object.entries(screens).map(([name, screen]) => (
                          <Stack.Screen key={name} name={name} component={screen} />
                        ))}
                      </Stack.Navigator>
                    </BottomSheetModalProvider>
                  </NavigationContainer>
                </FeatureFlagsProvider>
              </QueryClientProvider>
            </Provider>
            <BaseToast />
          </ThemeModeContext>
        </TranslationProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}
