/*
 * Writes an amount in token units with at most four decimals, as many as settleAmount cuts to.
 */
import { BigNutils } from '@/utils/BigNutils'
import { tokenText } from '@/utils/tokenText'

export const shownAmount = (amount: string, locale: string): string => tokenText(BigNutils(amount), 4, locale)
