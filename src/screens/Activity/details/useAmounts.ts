/*
 * Turns amounts in base units into the texts that the detail rows show, with one hook for the fee
 * and one for what was transferred. Both scale by the token's decimals, format for the user's
 * locale and add a fiat text if there is a rate for the chosen currency. An amount that can't be
 * told yet gives an empty object, so the caller finds the texts missing and not a zero.
 */
import { useExchangeRate, useZemtExchangeRate } from '@/chain/market/useMarketData'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { swapMarketId } from '@/components/Tokens/swapSide'
import { useFungibleTokenInfo } from '@/components/Tokens/useFungibleTokenInfo'
import { ZEMT } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import type { Activity, FungibleToken } from '@/types'
import { BigNutils, type Numeric } from '@/utils/BigNutils'
import { fiatText } from '@/utils/fiatText'
import { tokenLabel } from '@/utils/tokenLabel'
import { tokenText } from '@/utils/tokenText'
import { formatTokenAmount } from '../rows/formatTokenAmount'
import type { Amount } from './activityDetails'

/**
 * A rate of 0 is still a rate; undefined alone leaves out the fiat text.
 */
const fiatValue = (amount: Numeric, rate: number | undefined): string | undefined =>
  rate === undefined ? undefined : fiatText(amount, rate)

/** `paid` is in base units, as the indexer tells it. */
export function useGasFee(paid: string | undefined): Amount {
  const { data: rate } = useZemtExchangeRate(useAppSelector(selectCurrency))
  const { formatLocale } = useFormatFiat()
  // Comes after the hooks, which must run on each render whether the fee is known or not.
  if (paid === undefined) return {}
  const fee = BigNutils(paid).toHuman(ZEMT.decimals)
  return { text: `${tokenText(fee, 2, formatLocale)} ${ZEMT.symbol}`, fiat: fiatValue(fee, rate) }
}

/** What a transfer moved. A token that the wallet doesn't list is asked itself for its decimals. */
export function useTransferAmount(
  { tokenAddress, amount }: Activity,
  token: FungibleToken | undefined,
): Amount {
  const { formatLocale } = useFormatFiat()
  const info = useFungibleTokenInfo(tokenAddress)
  const vs_currency = useAppSelector(selectCurrency)
  const { data: rate } = useExchangeRate({ id: swapMarketId(tokenAddress ?? ''), vs_currency })
  // `??` keeps the 0 decimals of a listed token, where `||` would pass over them.
  const decimals = token?.decimals ?? info.decimals
  const official = useAppSelector(selectOfficialTokens)
  const address = tokenAddress ?? ''
  // A listed token's symbol is used as it is. One that an unlisted contract gives goes through
  // `tokenLabel`, together with the official tokens.
  const symbol = token?.symbol ?? (info.symbol && tokenLabel({ address, symbol: info.symbol }, official))
  const text = formatTokenAmount(amount, decimals, formatLocale)
  // Without decimals the size of an amount is open: 1500 is 15 at 2 decimals, but 1.5 at 3.
  if (text === undefined || decimals === undefined) return {}
  return {
    text: [text, symbol].filter(Boolean).join(' '),
    fiat: fiatValue(BigNutils(amount).toHuman(decimals), rate),
  }
}
