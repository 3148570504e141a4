import { CURRENCY_FORMATS } from '@/types'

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
