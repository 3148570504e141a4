import { CURRENCY_FORMATS, type SYMBOL_POSITIONS } from '@/types'

const FIXED_LOCALES: Partial<Record<CURRENCY_FORMATS, string>> = {
  [CURRENCY_FORMATS.COMMA]: 'nl-BE',
  [CURRENCY_FORMATS.DOT]: 'en-US',
}

const checked = new Map<string, string>()

/** A malformed tag would make every number format fail. */
function usableLocale(locale: string): string {
  try {
    Intl.NumberFormat.supportedLocalesOf(locale)
    return locale
  } catch {
    return 'en'
  }
}

/** The locale that numbers are written in. `deviceLocale` is a tag such as "en-GB". */
export function numberLocale(format: CURRENCY_FORMATS, deviceLocale = ''): string {
  const fixed = FIXED_LOCALES[format]
  if (fixed) return fixed
  const language = deviceLocale.split(/[-_]/)[0] ?? ''
  // Every amount on the screen asks, and some phones take long to answer.
  const locale = checked.get(language) ?? usableLocale(language)
  checked.set(language, locale)
  return locale
}

export type FractionDigits = Pick<Intl.NumberFormatOptions, 'minimumFractionDigits' | 'maximumFractionDigits'>

export interface FiatStyle extends FractionDigits {
  locale: string
  /** The currency's. */
  symbol: string
  position: SYMBOL_POSITIONS
}

export interface FiatAmount {
  amount?: number
  /** Hides the number, but not the currency. */
  cover?: boolean
  symbolPosition?: SYMBOL_POSITIONS
}

// Both functions also run on the UI thread, where enumerations don't exist: they get plain values only.

export function renderCoveredBalances(text: string): string {
  'worklet'
  return '•'.repeat(text.length + 2)
}

export function formatFiatAmount(
  { amount = 0, cover, symbolPosition }: FiatAmount,
  style: FiatStyle,
): string {
  'worklet'
  const number = amount
    .toLocaleString(style.locale, {
      minimumFractionDigits: style.minimumFractionDigits ?? 2,
      maximumFractionDigits: style.maximumFractionDigits ?? 2,
    })
    .trim()
  const text = cover ? renderCoveredBalances(number) : number
  return (symbolPosition ?? style.position) === 'after' ? `${text} ${style.symbol}` : style.symbol + text
}
