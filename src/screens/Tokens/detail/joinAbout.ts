import type { Locale } from '@/i18n'

/** "About" and a name, in the order of the language. Where the word is a noun of its own, a colon joins them. */
export function joinAbout(locale: Locale, about: string, name: string): string {
  switch (locale) {
    case 'hi':
    case 'ja':
    case 'ko':
    case 'tr':
      return `${name} ${about}`
    case 'pl':
    case 'ru':
      return `${about}: ${name}`
    default:
      return `${about} ${name}`
  }
}
