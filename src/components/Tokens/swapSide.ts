import { QSK_COINGECKO_ID, ZEMTOR_COINGECKO_ID } from '@/chain/market/coinIds'
import { QSK, ZEMT } from '@/constants/tokens'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { fiatText } from '@/utils/fiatText'
import { tokenText } from '@/utils/tokenText'

export enum SWAP_SIDE {
  PAID = 'PAID',
  RECEIVED = 'RECEIVED',
}

/** Only the chain's coin and its gas token are priced here. By address: any token can take their symbols. */
export function swapMarketId(address: string): string | undefined {
  if (AddressUtils.compareAddresses(address, QSK.address)) return QSK_COINGECKO_ID
  return AddressUtils.compareAddresses(address, ZEMT.address) ? ZEMTOR_COINGECKO_ID : undefined
}

/** What one side of a swap says; nothing while the token's decimals are unknown. */
export function swapSideTexts(
  token: FungibleToken | undefined,
  rawAmount: string,
  rate: number | undefined,
  locale?: string,
) {
  if (!token) return {}
  const value = BigNutils(rawAmount).toHuman(token.decimals)
  const amount = tokenText(value, 2, locale)
  return rate === undefined ? { amount } : { amount, fiatValue: fiatText(value, rate) }
}
