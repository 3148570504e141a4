/*
 * Offers button groups for the currency, its format, the position of its symbol and the theme.
 * Each group marks the current value as its one selected button and sends the pressed id straight
 * to where the setting lives, so no choice is held locally. Three of the settings live in the
 * Redux preferences, while the theme goes through the persisted theme provider.
 */
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { currencyConfig, symbolPositions } from '@/constants/currencies'
import { BaseButtonGroupHorizontal } from '@/design/components/BaseButtonGroupHorizontal'
import { useI18nContext } from '@/i18n'
import { usePersistedTheme } from '@/store/caches/PersistedThemeProvider'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import {
  selectCurrency,
  selectCurrencyFormat,
  selectSymbolPosition,
} from '@/store/selectors/preferenceSelectors'
import { setCurrency, setCurrencyFormat, setSymbolPosition } from '@/store/slices/userPreferencesSlice'
import { CURRENCY_FORMATS, ThemeEnum } from '@/types'

/**
 * Built once at module level, which works because the currency itself is the label; the other
 * groups need LL and build their buttons during render.
 */
const currencies = currencyConfig.map(({ currency, iconName }) => ({
  id: currency,
  label: currency,
  icon: iconName,
}))

export function ChangeCurrency() {
  const dispatch = useAppDispatch()
  return (
    <BaseButtonGroupHorizontal
      buttons={currencies}
      selectedButtonIds={[useAppSelector(selectCurrency)]}
      action={({ id }) => dispatch(setCurrency(id))}
    />
  )
}

export function ChangeCurrencyFormat() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  return (
    <BaseButtonGroupHorizontal
      buttons={[
        { id: CURRENCY_FORMATS.COMMA, label: LL.BD_CURRENCY_FORMAT_OPTION_comma() },
        { id: CURRENCY_FORMATS.DOT, label: LL.BD_CURRENCY_FORMAT_OPTION_dot() },
        { id: CURRENCY_FORMATS.SYSTEM, label: LL.BD_CURRENCY_FORMAT_OPTION_system() },
      ]}
      selectedButtonIds={[useAppSelector(selectCurrencyFormat)]}
      action={({ id }) => dispatch(setCurrencyFormat(id))}
    />
  )
}

/** Each choice shows an amount as it would be written. */
export function ChangeSymbolPosition() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  // Each label passes its own symbolPosition with the amount 100, so it previews that choice
  // whichever one is selected now.
  const { formatFiat } = useFormatFiat()
  // The keys must match the entries of symbolPositions, which index this object for the first line
  // of each label.
  const names = { before: LL.BD_SYMBOL_POSITION_OPTION_before(), after: LL.BD_SYMBOL_POSITION_OPTION_after() }
  return (
    <BaseButtonGroupHorizontal
      buttons={symbolPositions.map(symbolPosition => ({
        id: symbolPosition,
        label: `${names[symbolPosition]} \n(${formatFiat({ amount: 100, symbolPosition })})`,
      }))}
      selectedButtonIds={[useAppSelector(selectSymbolPosition)]}
      action={({ id }) => dispatch(setSymbolPosition(id))}
    />
  )
}

export function ChangeTheme() {
  const { LL } = useI18nContext()
  // SYSTEM is an option of its own, so this is the setting that was chosen and not just light or
  // dark.
  const { theme, changeTheme } = usePersistedTheme()
  return (
    <BaseButtonGroupHorizontal
      buttons={[
        { id: ThemeEnum.LIGHT, label: LL.LIGHT_THEME() },
        { id: ThemeEnum.DARK, label: LL.DARK_THEME() },
        { id: ThemeEnum.SYSTEM, label: LL.SYSTEM_THEME() },
      ]}
      selectedButtonIds={[theme]}
      action={({ id }) => changeTheme(id)}
    />
  )
}
