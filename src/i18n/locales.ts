import { en } from './en'
import type { TextTable } from './textFunctions'

/** The interface languages that have their table. The pickers and the choice by device offer no others. */
export const tables = { en } as const satisfies Record<string, TextTable>

export type Locale = keyof typeof tables

export const baseLocale: Locale = 'en'

export const locales = Object.keys(tables) as Locale[]

export function isLocale(code: string): code is Locale {
  return Object.hasOwn(tables, code)
}
