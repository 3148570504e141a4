import { feeTokenAddress } from '@/transactions/delegation/feeTokens'
import { FEE_REFRESH_INTERVAL } from '@/transactions/fees/FeeOption'
import type { FungibleToken, NETWORK_TYPE } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import type { BigNumberUtils } from '@/utils/BigNutils'
import { fiatText } from '@/utils/fiatText'

/** Every token that fees are paid in has as many. */
const FEE_TOKEN_DECIMALS = 18

const SMALLEST = 0.01

/** A fee in whole tokens with two decimals. One too small for them is none the less not free. */
export function feeText(fee: BigNumberUtils, formatValue: (value: number) => string): string {
  const tokens = fee.clone().toHuman(FEE_TOKEN_DECIMALS).toNumber
  return tokens > 0 && tokens < SMALLEST ? `< ${formatValue(SMALLEST)}` : formatValue(tokens)
}

/** A fiat value such as "12.34" or "< 0.01"; none without a price. */
export function feeInFiat(fee: BigNumberUtils, rate: number | undefined): string | undefined {
  if (rate === undefined) return undefined
  return fiatText(fee.clone().toHuman(FEE_TOKEN_DECIMALS), rate)
}

/** Whole seconds until the fees are read again. */
export const secondsToRefresh = (updatedAt: number, now: number): number =>
  Math.max(0, Math.floor((updatedAt + FEE_REFRESH_INTERVAL - now) / 1000))

/** The record of a fee token. Other contracts may call themselves by the same symbol. */
export function findFeeToken(
  symbol: string,
  tokens: readonly FungibleToken[],
  networkType: NETWORK_TYPE,
): FungibleToken | undefined {
  const address = feeTokenAddress(symbol, networkType)
  return tokens.find(token =>
    address ? AddressUtils.compareAddresses(token.address, address) : token.symbol === symbol,
  )
}
