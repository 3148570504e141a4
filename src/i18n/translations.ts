import { en } from './en'
import { initFormatters } from './formatters'
import { baseLocale, isLocale, type Locale, locales } from './locales'
import { readTable } from './readTable'
import { createTextFunctions, type Formatters, type TranslationFunctions } from './textFunctions'

const loadedFormatters = new Map<Locale, Formatters>()
/** Every loaded language answers at once; its functions are built when somebody first asks for them. */
const loadedTexts = {} as Record<Locale, TranslationFunctions>

export function loadFormatters_sync(locale: Locale): void {
  // The date library is built when the first of these texts is shown.
  loadedFormatters.set(locale, {
    toSecondsDuration: seconds => initFormatters(locale).toSecondsDuration(seconds),
  })
}

export function loadLocale_sync(locale: Locale): void {
  if (Object.hasOwn(loadedTexts, locale)) return
  loadFormatters_sync(locale)
  let functions: TranslationFunctions | undefined
  Object.defineProperty(loadedTexts, locale, {
    enumerable: true,
    get() {
      if (functions) return functions
      const table = readTable(locale)
      const created = createTextFunctions(table ?? en, loadedFormatters.get(locale)!)
      // English stands in only until the language is there.
      if (table) functions = created
      return created
    },
  })
}

export function loadAllLocales_sync(): void {
  for (const locale of locales) loadLocale_sync(locale)
}

export function textsOf(locale: Locale): TranslationFunctions {
  loadLocale_sync(locale)
  return loadedTexts[locale]
}

/**
 * The first of the detected codes that is an interface language, else English. Texts outside the view tree
 * are asked for without a detector: system prompts and toasts stay in English.
 */
export function detectLocale(...detectors: (() => readonly string[])[]): Locale {
  return detectors.flatMap(detect => detect()).find(isLocale) ?? baseLocale
}

/** Text access outside the view tree: `i18n()[detectLocale()].COMMON_BTN_CANCEL()`. */
export function i18n(): Readonly<Record<Locale, TranslationFunctions>> {
  loadAllLocales_sync()
  return loadedTexts
}
