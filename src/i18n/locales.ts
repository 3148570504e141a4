import { en } from './en'
import type { TextTable } from './textFunctions'

/**
 * The interface languages that have their table. The pickers and the choice by device offer no others.
 * A table is a module that runs when it is first read: a start pays for one language, not for all.
 */
export const tables = {
  get en() {
    return en
  },
} as const satisfies Record<string, TextTable>

export type Locale = keyof typeof tables

export const baseLocale: Locale = 'en'

export const locales = Object.keys(tables) as Locale[]

export function isLocale(code: string): code is Locale {
  return Object.hasOwn(tables, code)
}
