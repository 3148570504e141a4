/*
 * Shapes a token's balance and market data for a card, with the daily change written in the user's
 * locale. The card counts as loading while either the token info or the balances are.
 */
import { dailyChange, dailyChangeText } from './dailyChange'
import { useAreBalancesLoading } from './useAreBalancesLoading'
import { useFormatFiat } from './useFormatFiat'
import type { TokenWithCompleteInfo } from './useTokenWithCompleteInfo'

/** What a token card shows on its right side. */
export function useTokenCardFiatInfo(info: TokenWithCompleteInfo) {
  const { fiatBalance, exchangeRate, chartData, tokenInfo, tokenInfoLoading } = info
  const isTokensOwnedLoading = useAreBalancesLoading(info.balance)
  const { formatLocale } = useFormatFiat()
  const change = dailyChange(chartData, tokenInfo?.market_data.price_change_percentage_24h)
  // A change of exactly 0 counts as positive.
  return {
    isTokensOwnedLoading,
    fiatBalance,
    exchangeRate,
    isPositive24hChange: change >= 0,
    change24h: dailyChangeText(change, formatLocale),
    isLoading: tokenInfoLoading || isTokensOwnedLoading,
  }
}
