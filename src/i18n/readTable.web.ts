/*
 * Holds the text tables that have arrived and fetches the others one by one on demand. `readTable`
 * answers at once, with undefined until the promise from `loadTable` has resolved. When
 * `loadTable` itself gives undefined, there is nothing to wait for.
 */
import { en } from './en'
import type { Locale } from './locales'
import type { TextTable } from './textFunctions'

const loaded: Partial<Record<Locale, TextTable>> = { en }

/** Each one a file of its own: together they weigh half as much as all the rest that a start reads. */
const loaders: Record<Exclude<Locale, 'en'>, () => Promise<TextTable>> = {
  de: async () => (await import('./tables/de')).de,
  es: async () => (await import('./tables/es')).es,
  fr: async () => (await import('./tables/fr')).fr,
  hi: async () => (await import('./tables/hi')).hi,
  it: async () => (await import('./tables/it')).it,
  ja: async () => (await import('./tables/ja')).ja,
  ko: async () => (await import('./tables/ko')).ko,
  nl: async () => (await import('./tables/nl')).nl,
  pl: async () => (await import('./tables/pl')).pl,
  pt: async () => (await import('./tables/pt')).pt,
  ru: async () => (await import('./tables/ru')).ru,
  sv: async () => (await import('./tables/sv')).sv,
  tr: async () => (await import('./tables/tr')).tr,
  tw: async () => (await import('./tables/tw')).tw,
  vi: async () => (await import('./tables/vi')).vi,
  zh: async () => (await import('./tables/zh')).zh,
}

export const readTable = (locale: Locale): TextTable | undefined => loaded[locale]

export function loadTable(locale: Locale): Promise<void> | undefined {
  // The test for `en` also narrows the type, as `loaders` has no entry for it. A load that fails
  // stores nothing, so the next call runs the loader again.
  if (locale === 'en' || loaded[locale]) return undefined
  return loaders[locale]().then(table => {
    loaded[locale] = table
  })
}
