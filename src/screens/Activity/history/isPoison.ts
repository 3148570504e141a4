import type { Activity } from '@/types'
import { BigNutils } from '@/utils/BigNutils'

const TRANSFERS: readonly string[] = ['TRANSFER_FT', 'TRANSFER_SF', 'TRANSFER_QSK']

/**
 * Any contract can claim that an account sent its tokens to an address that looks like a friend's. What moves a known
 * token stays: it may be a sale, or a theft.
 */
export const isPoison = (
  { isByOther, type, amount, tokenAddress }: Activity,
  isKnownToken: (address: string) => boolean,
): boolean =>
  isByOther === true &&
  TRANSFERS.includes(type) &&
  (BigNutils(amount ?? 0).isZero || !isKnownToken(tokenAddress ?? ''))
