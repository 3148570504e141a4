import { BottomSheetModalProvider } from '@gorhom/bottom-sheet'
import { useState } from 'react'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { useFontsSettled } from '@/design/artwork/fonts'
import { BaseButtonGroupHorizontal } from '@/design/components/BaseButtonGroupHorizontal'
import { BaseSafeArea } from '@/design/components/BaseSafeArea'
import { BaseScrollView } from '@/design/components/BaseScrollView'
import { BaseStatusBar } from '@/design/components/BaseStatusBar'
import { ThemeModeContext } from '@/design/theme/ThemeModeContext'
import { BaseToast } from '@/design/toast/BaseToast'
import { TranslationProvider } from '@/i18n'
import { ThemeEnum } from '@/types'
import { ButtonSection } from './ButtonSection'
import { CardSection } from './CardSection'
import { IconSection } from './IconSection'
import { InputSection } from './InputSection'
import { SheetSection } from './SheetSection'
import { TextSection } from './TextSection'

const modes = [
  { id: ThemeEnum.SYSTEM, label: 'System' },
  { id: ThemeEnum.LIGHT, label: 'Light' },
  { id: ThemeEnum.DARK, label: 'Dark' },
]

/** For development: every primitive on one page. */
export function Gallery() {
  const [mode, setMode] = useState(ThemeEnum.SYSTEM)
  if (!useFontsSettled()) return null
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeAreaProvider>
        <TranslationProvider>
          <ThemeModeContext value={mode}>
            <BottomSheetModalProvider>
              <BaseSafeArea grow={1}>
                <BaseStatusBar />
                <BaseScrollView contentContainerStyle={{ padding: 20, gap: 32 }} testID="gallery">
                  <BaseButtonGroupHorizontal
                    buttons={modes}
                    selectedButtonIds={[mode]}
                    action={({ id }) => setMode(id)}
                  />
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
          </ThemeModeContext>
        </TranslationProvider>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
}
