import { isAmount } from '@/chainkit/amount'
import { BigNutils } from '@/utils/BigNutils'
import { tokenText } from '@/utils/tokenText'

/** Nothing while the amount or the token's decimals are unknown: that is not zero. */
export function formatTokenAmount(
  amount: string | number | null | undefined,
  decimals: number | undefined,
  locale?: string,
): string | undefined {
  if (amount === undefined || amount === null || decimals === undefined) return undefined
  if (typeof amount === 'string' && !isAmount(amount)) return undefined
  const value = BigNutils(amount).toHuman(decimals)
  return value.toBN.isFinite() ? tokenText(value, 2, locale) : undefined
}
