/*
 * Lays out the general settings as a column of titled sections. Currency, format, symbol position
 * and theme are components that read and write their own setting. The language is handled here,
 * because its button only opens a bottom sheet and the choice comes back from there. The reset
 * entry just leads to another route, and the developer switches appear only while their preference
 * is on.
 */
import { useNavigation } from '@react-navigation/native'
import { ChangeLanguage } from '@/components/Inputs/ChangeLanguage'
import { Layout } from '@/components/Layout/Layout'
import { SelectLanguageBottomSheet } from '@/components/Pickers/SelectLanguageBottomSheet'
import { Routes } from '@/constants/routes'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { type Locale, useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectAreDevFeaturesEnabled, selectLanguage } from '@/store/selectors/preferenceSelectors'
import { setLanguage } from '@/store/slices/userPreferencesSlice'
import { SettingsSection } from '../SettingsSection'
import { ChangeCurrency, ChangeCurrencyFormat, ChangeSymbolPosition, ChangeTheme } from './choices'
import { DeveloperSwitches } from './DeveloperSwitches'

export function GeneralScreen() {
  const { LL, setLocale } = useI18nContext()
  const { navigate } = useNavigation()
  const dispatch = useAppDispatch()
  const language = useAppSelector(selectLanguage)
  const areDevFeaturesEnabled = useAppSelector(selectAreDevFeaturesEnabled)
  // These three tie the sheet to the screen: the language button calls onOpen, the sheet takes the
  // ref, and a choice ends with onClose.
  const { ref, onOpen, onClose } = useBottomSheetModal()

  // The choice goes to two places: the store, which feeds the language shown on the button and
  // marked in the sheet, and the i18n context, which is told the new locale. With only one of the
  // two calls, the marked language and the locale in use could differ. The sheet closes after
  // both.
  const handleSelectLanguage = (code: Locale) => {
    dispatch(setLanguage(code))
    setLocale(code)
    onClose()
  }
  return (
    <Layout
      safeAreaTestID="General_Screen"
      title={LL.TITLE_GENERAL_SETTINGS()}
      body={
        <BaseView gap={24}>
          <SettingsSection
            title={LL.BD_CONVERSION_CURRENCY()}
            description={LL.BD_CONVERSION_CURRENCY_DISCLAIMER()}
          >
            <ChangeCurrency />
          </SettingsSection>
          <SettingsSection title={LL.BD_CURRENCY_FORMAT()} description={LL.BD_CURRENCY_FORMAT_DISCLAIMER()}>
            <ChangeCurrencyFormat />
          </SettingsSection>
          <SettingsSection title={LL.BD_SYMBOL_POSITION()} description={LL.BD_SYMBOL_POSITION_DISCLAIMER()}>
            <ChangeSymbolPosition />
          </SettingsSection>
          <SettingsSection title={LL.BD_APP_THEME()} description={LL.BD_APP_THEME_DISCLAIMER()}>
            <ChangeTheme />
          </SettingsSection>
          <SettingsSection title={LL.BD_APP_LANGUAGE()} description={LL.BD_APP_LANGUAGE_DISCLAIMER()}>
            <ChangeLanguage language={language} onPress={onOpen} />
          </SettingsSection>
          <SettingsSection title={LL.BD_RESET()} description={LL.BD_RESET_DISCLAIMER()}>
            <BaseTouchable
              testID="Reset"
              title={LL.BTN_RESET_APP()}
              underlined
              haptics="Light"
              action={() => navigate(Routes.RESET_APP)}
              style={{ alignSelf: 'flex-start' }}
            />
          </SettingsSection>
          {areDevFeaturesEnabled ? <DeveloperSwitches /> : null}
          <SelectLanguageBottomSheet
            ref={ref}
            selectedLanguage={language}
            handleSelectLanguage={handleSelectLanguage}
          />
        </BaseView>
      }
    />
  )
}
