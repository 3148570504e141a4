/*
 * Puts all sections on one scrolling page, inside the providers that they draw on. The order of
 * nesting matters: the theme choice has to be below the provider whose theme it changes, and the
 * sheets need the bottom sheet provider above them. The toast stands beside that provider, after
 * it, yet still within the theme and the translations.
 */
import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { useFontsSettled } from '@/design/artwork/fonts'
import { BaseButtonGroupHorizontal } from '@/design/components/BaseButtonGroupHorizontal'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { BaseStatusBar } from '@/design/components/BaseStatusBar'
import { BaseToast } from '@/design/toast/BaseToast'
import { TranslationProvider } from '@/i18n'
import { PersistedThemeProvider, usePersistedTheme } from '@/store/caches/PersistedThemeProvider'
import { ThemeEnum } from '@/types'
import { ButtonSection } from './ButtonSection'
import { CardSection } from './CardSection'
import { IconSection } from './IconSection'
import { InputSection } from './InputSection'
import { SheetSection } from './SheetSection'
import { TextSection } from './TextSection'

/**
 * The ids are the enum's own values, because the id of the pressed button goes to `changeTheme` as
 * it is, and the current theme serves as the selected id.
 */
const modes = [
  { id: ThemeEnum.SYSTEM, label: 'System' },
  { id: ThemeEnum.LIGHT, label: 'Light' },
  { id: ThemeEnum.DARK, label: 'Dark' },
]

/**
 * Keeps no choice of its own: the selected button follows the theme that the provider gives, so a
 * press shows only once that theme has changed.
 */
function ThemeChoice() {
  const { theme, changeTheme } = usePersistedTheme()
  return (
    <BaseButtonGroupHorizontal
      buttons={modes}
      selectedButtonIds={[theme]}
      action={({ id }) => changeTheme(id)}
    />
  )
}

/** For development: every primitive on one page. */
export function Gallery() {
  // Until the fonts have settled nothing below is mounted, not even the providers, so no section
  // is drawn before that.
  if (!useFontsSettled()) return null
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <TranslationProvider>
          <PersistedThemeProvider>
            <BottomSheetModalProvider>
              <BaseSafeArea grow={1}>
                <BaseStatusBar />
                <BaseScrollView contentContainerStyle={{ padding: 20, gap: 32 }} testID="gallery">
                  <ThemeChoice />
                  <TextSection />
                  <ButtonSection />
                  <IconSection />
                  <InputSection />
                  <CardSection />
                  <SheetSection />
                </BaseScrollView>
              </BaseSafeArea>
            </BottomSheetModalProvider>
            <BaseToast />
          </PersistedThemeProvider>
        </TranslationProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}
