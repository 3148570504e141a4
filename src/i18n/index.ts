// The one way into the texts: no module outside this folder reads a table.
export { baseLocale, isLocale, type Locale, locales } from './locales'
export { TranslationProvider, useI18nContext, useLocale } from './TranslationProvider'
export type { TextKey, TranslationFunctions } from './textFunctions'
export { detectLocale, i18n, loadAllLocales_sync, loadLocale_sync } from './translations'
export { WrapTranslation } from './WrapTranslation'
