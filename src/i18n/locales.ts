/*
 * Derives the interface languages from the app's language list and accepts a code only on an exact
 * match.
 */
import { type LanguageCode, languages } from '@/types'

export type Locale = LanguageCode

/** Each interface language has its table. */
export const locales: readonly Locale[] = languages.map(({ code }) => code)

export const baseLocale: Locale = 'en'

export const isLocale = (code: string): code is Locale => (locales as readonly string[]).includes(code)
