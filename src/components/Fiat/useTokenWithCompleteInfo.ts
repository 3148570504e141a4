import type { ChartPoint, TokenInfo } from '@/chain/market/schemas'
import { useExchangeRate, useMarketChart, useTokenInfo } from '@/chain/market/useMarketData'
import { useMarketId } from '@/chain/market/useMarketId'
import { B4LT, R3AP } from '@/constants/tokens'
import { useAppSelector } from '@/store/hooks'
import { selectBalanceForToken, selectBalanceForTokenByAccount } from '@/store/selectors/balanceSelectors'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { CURRENCY, FungibleToken, TokenBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { useBalances } from './useBalances'

export interface TokenWithCompleteInfo extends FungibleToken {
  /** Absent while it was never read. */
  balance?: TokenBalance
  /** Such as "12.34" or "< 0.01"; "0.00" without a rate. */
  fiatBalance: string
  tokenUnitBalance: string
  tokenUnitFullBalance: string
  /** Absent without market data. */
  exchangeRate?: number
  exchangeRateCurrency: CURRENCY
  exchangeRateLoading: boolean
  tokenInfo?: TokenInfo
  tokenInfoLoading: boolean
  /** The last day. */
  chartData?: ChartPoint[]
}

/** The voting token has no market of its own: it converts into the reward token, one for one. */
export const pricedAs = (token: FungibleToken) =>
  // Its address differs between the networks, and any token can take its symbol.
  token.symbol === B4LT.symbol && AddressUtils.isOskaneToken(token.address) ? R3AP : token

/** What is known of a token and of how much of it an account holds: the selected one unless told otherwise. */
export function useTokenWithCompleteInfo(
  token: FungibleToken,
  accountAddress?: string,
): TokenWithCompleteInfo {
  const balance = useAppSelector(state =>
    accountAddress
      ? selectBalanceForTokenByAccount(state, token.address, accountAddress)
      : selectBalanceForToken(state, token.address),
  )
  const currency = useAppSelector(selectCurrency)
  const id = useMarketId(pricedAs(token))
  const rate = useExchangeRate({ id, vs_currency: currency })
  const info = useTokenInfo({ id })
  const { data: chartData } = useMarketChart({ id, vs_currency: currency, days: 1 })
  const balances = useBalances({ token: { decimals: token.decimals, balance }, exchangeRate: rate.data })
  return {
    ...token,
    ...balances,
    balance,
    exchangeRate: rate.data,
    exchangeRateCurrency: currency,
    exchangeRateLoading: rate.isLoading,
    tokenInfo: info.data,
    // Later tries must not hide the balance.
    tokenInfoLoading: info.isLoading && info.errorUpdateCount === 0,
    chartData,
  }
}
