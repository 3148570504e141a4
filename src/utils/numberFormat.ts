import type BigNumber from 'bignumber.js'

interface NumberMarks {
  decimal: string
  group: string
  /** Digits in the groups above the thousands: 2 in India. */
  upperGroup: number
  /** Some languages write 1234 without a mark and begin at 12 345. */
  groupsFrom: number
}

const ENGLISH: NumberMarks = { decimal: '.', group: ',', upperGroup: 3, groupsFrom: 4 }
const known = new Map<string, NumberMarks>()

function readMarks(locale: string): NumberMarks {
  try {
    const { format } = new Intl.NumberFormat(locale, { minimumFractionDigits: 1, maximumFractionDigits: 1 })
    const sample = format(10_000_000.5)
    const whole = sample.slice(0, -2)
    const groups = whole.split(/\D/)
    if (groups.join('') !== '10000000') return ENGLISH
    return {
      decimal: sample.slice(-2, -1),
      group: whole.match(/\D/)?.[0] ?? '',
      upperGroup: groups[groups.length - 2]?.length ?? 3,
      groupsFrom: format(1000.5).length > '1000.5'.length ? 4 : 5,
    }
  } catch {
    // An unknown locale, or a platform without number formats.
    return ENGLISH
  }
}

function marksOf(locale: string): NumberMarks {
  const marks = known.get(locale) ?? readMarks(locale)
  known.set(locale, marks)
  return marks
}

export const decimalSign = (locale: string): string => marksOf(locale).decimal

/**
 * Writes a decimal of any size with at most `places` fraction digits in the locale's way. The marks
 * are read off a sample, since the platform's formatter takes ordinary numbers, which cannot hold a
 * token amount.
 */
export function formatDecimal(
  value: BigNumber,
  places: number,
  rounding: BigNumber.RoundingMode,
  locale = 'en-US',
): string {
  const marks = marksOf(locale)
  const rounded = value.decimalPlaces(places, rounding)
  // A small negative amount would read "-0".
  if (rounded.isZero()) return '0'
  const grouped = rounded.abs().isGreaterThanOrEqualTo(10 ** (marks.groupsFrom - 1))
  return rounded.toFormat({
    decimalSeparator: marks.decimal,
    groupSeparator: grouped ? marks.group : '',
    groupSize: 3,
    secondaryGroupSize: marks.upperGroup,
  })
}

/** Reads back what `formatDecimal` wrote, as far as the text itself tells which mark is which. */
export function plainDecimal(text: string): string {
  const compact = text.replace(/[\s'’]/g, '')
  // "0,123" is no thousands: it begins with a zero.
  if (/^-?[1-9]\d{0,2}(,\d{2,3})*,\d{3}(\.\d*)?$/.test(compact)) return compact.replace(/,/g, '')
  if (compact.includes(',')) return compact.replace(/\./g, '').replace(',', '.')
  return compact
}
