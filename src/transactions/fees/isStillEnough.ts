import { ZEMT } from '@/constants/tokens'
import { isNear } from '../delegation/validateGenericDelegatorTx'
import type { FeeOption } from './FeeOption'

/**
 * Whether the fee that the user confirmed still pays for the transaction, now that newer ones have come in.
 * The service that takes other tokens signs for about its newest quote only.
 */
export function isStillEnough(token: string, confirmed: FeeOption, newest: FeeOption | undefined): boolean {
  if (!newest) return true
  if (token === ZEMT.symbol) return newest.estimatedFee.isLessThanOrEqual(confirmed.maxFee)
  return isNear(newest.maxFee.toBigInt, confirmed.maxFee.toBigInt)
}
