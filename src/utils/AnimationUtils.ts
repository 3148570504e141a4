interface PercentOptions {
  precision?: number
  absolute?: boolean
  locale?: string
}

// Both functions also run on the UI thread, where nothing else of this module exists: each must stay
// complete in itself.

/** The value is a percentage already: 1.5 gives "1.50%". */
function numberToPercentWorklet(value: number | undefined | null, options: PercentOptions = {}): string {
  'worklet'
  const { precision = 2, absolute = false, locale = 'en-US' } = options
  if (precision < 0) throw new Error('numberToPercentWorklet does not handle negative precision values')
  if (value === undefined || value === null || Number.isNaN(value)) return '-'
  const factor = 10 ** precision
  // Adding 0 turns "-0" into "0".
  const rounded = Math.round(value * factor) / factor + 0
  const shown = absolute ? Math.abs(rounded) : rounded
  if (typeof Intl === 'undefined') return `${shown.toFixed(precision)}%`
  const text = shown.toLocaleString(locale, {
    style: 'decimal',
    useGrouping: true,
    minimumFractionDigits: precision,
  })
  return `${text}%`
}

/** Small prices in full: 1.234e-7 gives "0.0000001234". */
function convertSmallSciNotationToDecimal(value: number): string {
  'worklet'
  if (Number.isNaN(value)) return '-'
  const sign = value < 0 ? '-' : ''
  const text = Math.abs(value).toPrecision(4)
  if (!text.includes('e-')) return sign + text
  const [digits, exponent] = text.split('e-')
  if (!digits || !exponent) return '-'
  return `${sign}0.${'0'.repeat(Number(exponent) - 1)}${digits.replace('.', '')}`
}

export const AnimationUtils = { numberToPercentWorklet, convertSmallSciNotationToDecimal }
