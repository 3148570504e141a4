/*
 * Connects a token that the caller has already completed to the shared row. The fiat hook supplies
 * the worth, the rate and the change, and the row receives them as its right side.
 */
import { memo } from 'react'
import type { ViewStyle } from 'react-native'
import { useTokenCardFiatInfo } from '../Fiat/useTokenCardFiatInfo'
import type { TokenWithCompleteInfo } from '../Fiat/useTokenWithCompleteInfo'
import { BaseTokenCard } from './BaseTokenCard'
import { PricedBalance } from './PricedBalance'
import { TokenCardBalanceInfo } from './TokenCardBalanceInfo'

type Props = {
  tokenWithInfo: TokenWithCompleteInfo
  isBalanceVisible: boolean
  /**
   * Left undefined, it lets the row choose by symbol.
   */
  alignWithFiatBalance?: ViewStyle['alignItems']
}

/** One of the chain's own tokens. */
export const OskaneTokenCard = memo(function OskaneTokenCard({
  tokenWithInfo,
  isBalanceVisible,
  alignWithFiatBalance,
}: Props) {
  // Two loading flags are at work. The one inside change covers the balance and the whole right
  // side; isTokensOwnedLoading keeps a skeleton in place of the worth alone after the first has
  // cleared.
  const { isTokensOwnedLoading, fiatBalance, exchangeRate, ...change } = useTokenCardFiatInfo(tokenWithInfo)
  return (
    <BaseTokenCard
      icon={tokenWithInfo.icon}
      symbol={tokenWithInfo.symbol}
      isOskaneToken
      isLoading={change.isLoading}
      isBalanceVisible={isBalanceVisible}
      tokenBalance={tokenWithInfo.tokenUnitBalance}
      alignWithFiatBalance={alignWithFiatBalance}
      rightContent={
        <TokenCardBalanceInfo
          {...change}
          renderFiatBalance={
            <PricedBalance
              balances={[fiatBalance]}
              exchangeRate={exchangeRate}
              isLoading={isTokensOwnedLoading}
              isVisible={isBalanceVisible}
              messageFont="bodyBold"
            />
          }
        />
      }
    />
  )
})
