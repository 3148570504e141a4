import type { TokenBalance } from '@/types'
import { BigNutils } from '@/utils/BigNutils'

/** Of both tokens. */
export const DECIMALS = 18
export const SHOWN_DIGITS = 2

const wholeTokens = (balance?: TokenBalance) => BigNutils(balance?.balance).toHuman(DECIMALS)

export const isOverBalance = (amount: string, balance?: TokenBalance): boolean =>
  BigNutils(amount).isBiggerThan(wholeTokens(balance))

/** What "Max" enters: the digits that the balance is shown with, or all of one too small for them. */
export function maxAmount(balance?: TokenBalance): string {
  const whole = wholeTokens(balance)
  const shown = whole.clone().decimals(SHOWN_DIGITS)
  return (shown.isZero ? whole : shown).toString
}
