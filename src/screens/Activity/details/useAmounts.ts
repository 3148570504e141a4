import { useExchangeRate, useZemtExchangeRate } from '@/chain/market/useMarketData'
import { swapMarketId } from '@/components/Tokens/swapSide'
import { useFungibleTokenInfo } from '@/components/Tokens/useFungibleTokenInfo'
import { ZEMT } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { Activity, FungibleToken } from '@/types'
import { BigNutils, type Numeric } from '@/utils/BigNutils'
import { fiatText } from '@/utils/fiatText'
import { tokenText } from '@/utils/tokenText'
import { formatTokenAmount } from '../rows/formatTokenAmount'
import type { Amount } from './activityDetails'

const fiatValue = (amount: Numeric, rate: number | undefined): string | undefined =>
  rate === undefined ? undefined : fiatText(amount, rate)

/** `paid` is in base units, as the indexer tells it. */
export function useGasFee(paid: string | undefined): Amount {
  const { data: rate } = useZemtExchangeRate(useAppSelector(selectCurrency))
  if (paid === undefined) return {}
  const fee = BigNutils(paid).toHuman(ZEMT.decimals)
  return { text: `${tokenText(fee)} ${ZEMT.symbol}`, fiat: fiatValue(fee, rate) }
}

/** What a transfer moved. A token that the wallet doesn't list is asked itself for its decimals. */
export function useTransferAmount(
  { tokenAddress, amount }: Activity,
  token: FungibleToken | undefined,
): Amount {
  const info = useFungibleTokenInfo(tokenAddress)
  const vs_currency = useAppSelector(selectCurrency)
  const { data: rate } = useExchangeRate({ id: swapMarketId(tokenAddress ?? ''), vs_currency })
  const decimals = token?.decimals ?? info.decimals
  const text = formatTokenAmount(amount, decimals)
  if (text === undefined || decimals === undefined) return {}
  return {
    text: [text, token?.symbol ?? info.symbol].filter(Boolean).join(' '),
    fiat: fiatValue(BigNutils(amount).toHuman(decimals), rate),
  }
}
