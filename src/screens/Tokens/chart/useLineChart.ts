/*
 * Derives the banner's texts from the chart cursor: the price, the date and the relative change.
 * Each hook reads the shared index inside a derived value, so a moving finger updates the text on
 * the UI thread, and the dependency lists bring in a new series or locale after a render.
 */
import { useDerivedValue } from 'react-native-reanimated'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { AnimationUtils } from '@/utils/AnimationUtils'
import { LocaleUtils } from '@/utils/LocaleUtils'
import { useChartCursor } from './ChartCursor'
import { pointDate, relativeChange, shownPrice } from './chartFigures'

const FULL_PRICE = { minimumFractionDigits: 5, maximumFractionDigits: 5 }
/**
 * Taken out on its own, so the worklet below captures this function and not the whole utility
 * object.
 */
const { numberToPercentWorklet } = AnimationUtils

// What the banner says follows the finger without drawing the page again.

export function useLineChartPrice() {
  const { data, index } = useChartCursor()
  const { formatFiat } = useFormatFiat(FULL_PRICE)
  const value = useDerivedValue(() => shownPrice(data, index.value), [data])
  const formatted = useDerivedValue(() => formatFiat({ amount: value.value }), [formatFiat])
  return { value, formatted }
}

export function useLineChartDatetime(fallback = '') {
  const { data, index } = useChartCursor()
  const languageTag = LocaleUtils.getLanguageTag()
  const formatted = useDerivedValue(() => {
    // No finger means index -1, which finds no point and leaves the fallback.
    const point = data[index.value]
    return point ? pointDate(point.timestamp, languageTag) : fallback
  }, [data, fallback, languageTag])
  return { formatted }
}

export function useLineChartRelativeChange() {
  const { data, index } = useChartCursor()
  // Used only for its locale, so that percentages are written the same way as prices.
  const { formatLocale: locale } = useFormatFiat()
  const value = useDerivedValue(() => relativeChange(data, index.value), [data])
  // The size comes without its sign, so a caller has to read the direction from value.
  const formatted = useDerivedValue(
    () => numberToPercentWorklet(value.value, { precision: 2, absolute: true, locale }),
    [locale],
  )
  return { value, formatted }
}
