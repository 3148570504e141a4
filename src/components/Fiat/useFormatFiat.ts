/*
 * Binds the user's currency, number format and symbol position to formatters. `formatFiat` adds
 * the symbol and can cover the number; `formatValue` gives the bare number with two decimals. Each
 * keeps its identity until a setting it uses changes, so both can stand in dependency lists.
 */
import { useCallback, useMemo } from 'react'
import { currencyConfig } from '@/constants/currencies'
import { getDeviceLocales } from '@/platform/deviceInfo'
import { useAppSelector } from '@/store/hooks'
import {
  selectCurrency,
  selectCurrencyFormat,
  selectSymbolPosition,
} from '@/store/selectors/preferenceSelectors'
import { numberLocale } from '@/utils/numberLocale'
import { type FiatAmount, type FractionDigits, formatFiatAmount } from './formatFiat'

/** Writes amounts of money as the user wants to read them. `formatFiat` also runs on the UI thread. */
export function useFormatFiat({ minimumFractionDigits, maximumFractionDigits }: FractionDigits = {}) {
  const selected = useAppSelector(selectCurrency)
  const format = useAppSelector(selectCurrencyFormat)
  const position = useAppSelector(selectSymbolPosition)

  const locale = useMemo(() => numberLocale(format, getDeviceLocales()[0]), [format])
  // A currency that the config doesn't list takes the symbol of its first entry.
  const { symbol } = currencyConfig.find(({ currency }) => currency === selected) ?? currencyConfig[0]

  const formatFiat = useCallback(
    (amount: FiatAmount): string => {
      'worklet'
      // Fraction digits left undefined here become 2 in `formatFiatAmount`.
      const style = { locale, symbol, position, minimumFractionDigits, maximumFractionDigits }
      return formatFiatAmount(amount, style)
    },
    [locale, symbol, position, minimumFractionDigits, maximumFractionDigits],
  )
  const formatValue = useCallback(
    (value: number): string =>
      value.toLocaleString(locale, { minimumFractionDigits: 2, maximumFractionDigits: 2 }),
    [locale],
  )
  return { formatLocale: locale, formatFiat, formatValue }
}
