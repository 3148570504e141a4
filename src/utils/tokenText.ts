import { type BigNumberUtils, BigNutils } from './BigNutils'

/** An amount in whole tokens, cut to `places` decimals. One too small for them is none the less not zero. */
export function tokenText(amount: BigNumberUtils, places = 2, locale?: string): string {
  const smallest = BigNutils(1).toHuman(places)
  return amount.isBiggerThan(0) && amount.isLessThan(smallest.toBN)
    ? `< ${smallest.toTokenFormat_string(places, locale)}`
    : amount.toTokenFormat_string(places, locale)
}
