/*
 * Words the heading of a day from its kind, or from its start in local time when it is neither
 * today nor yesterday.
 */
import type { TranslationFunctions } from '@/i18n'
import type { DayItem } from './historyItems'

/**
 * Ordered for getMonth, which counts January as 0.
 */
const MONTHS = [
  'JANUARY',
  'FEBRUARY',
  'MARCH',
  'APRIL',
  'MAY',
  'JUNE',
  'JULY',
  'AUGUST',
  'SEPTEMBER',
  'OCTOBER',
  'NOVEMBER',
  'DECEMBER',
] as const satisfies (keyof TranslationFunctions)[]

export function dayTitle({ kind, start }: DayItem, LL: TranslationFunctions): string {
  if (kind === 'today') return LL.TODAY()
  if (kind === 'yesterday') return LL.YESTERDAY()
  const date = new Date(start)
  // The start of 3 March gives "March 03".
  return `${LL[MONTHS[date.getMonth()]]()} ${String(date.getDate()).padStart(2, '0')}`
}
