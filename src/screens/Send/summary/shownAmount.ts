import { BigNutils } from '@/utils/BigNutils'

const SHOWN = 4

/** With 4 decimals. An amount too small for them is none the less not zero. */
export function shownAmount(amount: string, locale: string): string {
  const isTiny = BigNutils(amount).isBiggerThan(0) && BigNutils(amount).decimals(SHOWN).isZero
  return isTiny
    ? `< ${BigNutils('0.0001').toTokenFormat_string(SHOWN, locale)}`
    : BigNutils(amount).toTokenFormat_string(SHOWN, locale)
}
