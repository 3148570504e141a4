/** The interface languages that have their table. The pickers and the choice by device offer no others. */
export const locales = [
  'de',
  'en',
  'es',
  'fr',
  'hi',
  'it',
  'ja',
  'ko',
  'nl',
  'pl',
  'pt',
  'ru',
  'sv',
  'tr',
  'tw',
  'vi',
  'zh',
] as const

export type Locale = (typeof locales)[number]

export const baseLocale: Locale = 'en'

export function isLocale(code: string): code is Locale {
  return (locales as readonly string[]).includes(code)
}
