import { baseLocale, isLocale, type Locale } from '@/i18n'

/** The stored language, else the first one of the device that the application speaks. */
export function chooseLocale(stored: string | undefined, deviceLocales: string[]): Locale {
  const wanted = stored ? [stored] : deviceLocales.map(tag => tag.split(/[-_]/)[0] ?? '')
  return wanted.find(isLocale) ?? baseLocale
}
