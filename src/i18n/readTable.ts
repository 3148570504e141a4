import { tables } from './allTables'
import type { Locale } from './locales'
import type { TextTable } from './textFunctions'

/** On a phone every table is at hand; the browser has to load it first. */
export const readTable = (locale: Locale): TextTable | undefined => tables[locale]

/** What to wait for before the language can be shown, if anything. */
export const loadTable = (_locale: Locale): Promise<void> | undefined => undefined
