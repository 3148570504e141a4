import { BigNutils, type Numeric } from './BigNutils'

/** What an amount in whole tokens is worth, such as "12.34" or "< 0.01". */
export function fiatText(amount: Numeric, rate: Numeric): string {
  const { value, isLeesThan_0_01 } = BigNutils().toCurrencyConversion(amount, rate)
  return isLeesThan_0_01 ? `< ${value}` : value
}
