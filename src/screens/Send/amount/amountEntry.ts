import { BigNutils } from '@/utils/BigNutils'

export interface AmountEntry {
  /** Plain decimal text, in fiat or in token units. */
  text: string
  isFiat: boolean
  /** "Max" was pressed: the exact balance counts, whatever a rounded text says. */
  isWhole: boolean
}

/** The token in which the amount is entered. */
export interface TokenMoney {
  /** In base units, as decimal or 0x-hex text. */
  balance: string
  decimals: number
  /** The price of one whole token; absent or 0 while it is unknown. */
  rate?: number
}

export const noAmount: AmountEntry = { text: '', isFiat: false, isWhole: false }

const wholeBalance = ({ balance, decimals }: TokenMoney): string =>
  BigNutils(balance).toHuman(decimals).toString

/** In token units, cut to the token's decimals; "0" while there is none. */
export function tokenAmount({ text, isFiat, isWhole }: AmountEntry, money: TokenMoney): string {
  if (isWhole) return wholeBalance(money)
  if (isFiat && !money.rate) return '0'
  const amount = isFiat ? BigNutils().toTokenConversion(text, money.rate) : BigNutils(text)
  return amount.decimals(money.decimals).toString
}

export const isOverBalance = (amount: string, money: TokenMoney): boolean =>
  BigNutils(amount).isBiggerThan(wholeBalance(money))

/** What "Max" writes into the field. */
export function maxText(isFiat: boolean, money: TokenMoney): string {
  const whole = wholeBalance(money)
  if (!isFiat) return whole
  const { value, preciseValue, isLeesThan_0_01 } = BigNutils().toCurrencyConversion(whole, money.rate)
  return isLeesThan_0_01 ? value : BigNutils(preciseValue).decimals(2).toString
}
