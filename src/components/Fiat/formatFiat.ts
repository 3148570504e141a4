import type { SYMBOL_POSITIONS } from '@/types'

export type FractionDigits = Pick<Intl.NumberFormatOptions, 'minimumFractionDigits' | 'maximumFractionDigits'>

export interface FiatStyle extends FractionDigits {
  locale: string
  /** The currency's. */
  symbol: string
  position: SYMBOL_POSITIONS
}

export interface FiatAmount {
  amount?: number
  /** Hides the number, but not the currency. */
  cover?: boolean
  symbolPosition?: SYMBOL_POSITIONS
}

// Both functions also run on the UI thread, where enumerations don't exist: they get plain values only.

export function renderCoveredBalances(text: string): string {
  'worklet'
  return '•'.repeat(text.length + 2)
}

export function formatFiatAmount(
  { amount = 0, cover, symbolPosition }: FiatAmount,
  style: FiatStyle,
): string {
  'worklet'
  const number = amount
    .toLocaleString(style.locale, {
      minimumFractionDigits: style.minimumFractionDigits ?? 2,
      maximumFractionDigits: style.maximumFractionDigits ?? 2,
    })
    .trim()
  const text = cover ? renderCoveredBalances(number) : number
  return (symbolPosition ?? style.position) === 'after' ? `${text} ${style.symbol}` : style.symbol + text
}
