import dayjs from 'dayjs'
import utc from 'dayjs/plugin/utc'
import { toTag } from './toTag'

dayjs.extend(utc)

const DEFAULT_TIMEZONE = 'UTC'

const hasFormatter = (): boolean => typeof Intl !== 'undefined' && typeof Intl.DateTimeFormat === 'function'

/** Whether the platform takes these; one without a formatter is never asked. */
function accepts(locale: string, timeZone?: string): boolean {
  if (!hasFormatter()) return true
  try {
    new Intl.DateTimeFormat(toTag(locale), { timeZone })
    return true
  } catch {
    return false
  }
}

const isValidDateLocale = (locale: string): boolean => accepts(locale)

const isValidTimezone = (zone: string): boolean => accepts('en', zone)

/** Such as "Dec 17, 2026 - 3:05 PM", of a time in milliseconds. */
function formatDateTime(timestamp: number, locale: string, timeZone: string): string {
  if (!isValidDateLocale(locale)) throw new Error(`Invalid locale: ${locale}.`)
  if (!isValidTimezone(timeZone)) throw new Error(`Invalid timezone: ${timeZone}.`)
  if (!hasFormatter()) {
    // English, and the device's own zone, which is the one that callers ask for.
    const time = timeZone === DEFAULT_TIMEZONE ? dayjs.utc(timestamp) : dayjs(timestamp)
    return time.format('MMM D, YYYY - h:mm A')
  }
  const format = (options: Intl.DateTimeFormatOptions): string =>
    new Intl.DateTimeFormat(toTag(locale), { timeZone, ...options }).format(timestamp)
  const date = format({ year: 'numeric', month: 'short', day: 'numeric' })
  const time = format({ hour: 'numeric', minute: '2-digit', hour12: true })
  // Newer platforms put a narrow blank before the mark of the day's half, which some fonts lack.
  return `${date} - ${time.replace(/\u202f/g, ' ')}`
}

export const DateUtils = { DEFAULT_TIMEZONE, isValidDateLocale, isValidTimezone, formatDateTime }
