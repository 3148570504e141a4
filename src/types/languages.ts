/** The interface languages, in the order of the pickers. "tw" stands for traditional Chinese. */
export const languages = [
  { code: 'en', name: 'English' },
  { code: 'de', name: 'Deutsch' },
  { code: 'es', name: 'Español' },
  { code: 'fr', name: 'Français' },
  { code: 'hi', name: 'हिन्दी' },
  { code: 'it', name: 'Italiano' },
  { code: 'ja', name: '日本語' },
  { code: 'ko', name: '한국어' },
  { code: 'nl', name: 'Nederlands' },
  { code: 'pl', name: 'Polski' },
  { code: 'pt', name: 'Português' },
  { code: 'ru', name: 'Русский' },
  { code: 'sv', name: 'Svenska' },
  { code: 'tr', name: 'Türkçe' },
  { code: 'tw', name: '繁體中文' },
  { code: 'vi', name: 'Tiếng Việt' },
  { code: 'zh', name: '简体中文' },
] as const

/**
 * The union of the codes above, 'en' | 'de' | 'es' and so on, so a new entry in the list widens it
 * by itself. It rests on `as const`: without that, each code would widen to plain string.
 */
export type LanguageCode = (typeof languages)[number]['code']
