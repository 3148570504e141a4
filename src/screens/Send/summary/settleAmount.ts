import { feeTokenAddress } from '@/transactions/delegation/feeTokens'
import type { NETWORK_TYPE, TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { type BigNumberUtils, BigNutils } from '@/utils/BigNutils'

interface Options {
  /** What the user entered, in token units. */
  entered: string
  token: Pick<TokenWithBalance, 'address' | 'decimals'>
  /** Of the sent token, in base units. */
  balance: string
  feeToken: string
  /** The most that the chosen speed may cost, in base units of the fee token. */
  maxFee: BigNumberUtils
  networkType: NETWORK_TYPE
}

/**
 * What can be sent when the balance doesn't cover the entered amount and the fee. Nothing when that can't be
 * mended by sending less: the fee is due in another token, or leaves nothing to send.
 */
export function settleAmount({ entered, token, balance, feeToken, maxFee, networkType }: Options) {
  const address = feeTokenAddress(feeToken, networkType)
  if (!AddressUtils.compareAddresses(address, token.address)) return undefined
  const most = BigNutils(balance).minus(maxFee).toHuman(token.decimals)
  if (most.isLessThanOrEqual(0)) return undefined
  if (most.isBiggerThanOrEqual(entered)) return entered
  // Whoever has less than the shown digits can still send it.
  const short = most.clone().decimals(4)
  return (short.isZero ? most : short).toString
}
