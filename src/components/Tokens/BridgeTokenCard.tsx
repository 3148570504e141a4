/*
 * Feeds the shared row from two sources. The balance text comes straight from the token, while the
 * worth and the 24-hour change come from the token after it has been completed with further info.
 * The right side appears only once a rate is known.
 */
import { memo } from 'react'
import type { TokenWithBalance } from '@/types'
import { FiatBalance } from '../Fiat/FiatBalance'
import { useBalances } from '../Fiat/useBalances'
import { useTokenCardFiatInfo } from '../Fiat/useTokenCardFiatInfo'
import { useTokenWithCompleteInfo } from '../Fiat/useTokenWithCompleteInfo'
import { BaseTokenCard } from './BaseTokenCard'
import { TokenCardBalanceInfo } from './TokenCardBalanceInfo'

type Props = { tokenWithBalance: TokenWithBalance; isBalanceVisible: boolean }

/** A token bridged from another chain, whose market prices it. */
export const BridgeTokenCard = memo(function BridgeTokenCard({
  tokenWithBalance: token,
  isBalanceVisible,
}: Props) {
  // No exchange rate is passed, because only the unit text is taken from here.
  const { tokenUnitBalance } = useBalances({ token })
  // An undefined exchangeRate drops the whole right side, change included. A rate of 0 is not
  // undefined, so it still shows a worth.
  const { fiatBalance, exchangeRate, isTokensOwnedLoading, change24h, isPositive24hChange } =
    useTokenCardFiatInfo(useTokenWithCompleteInfo(token))
  return (
    <BaseTokenCard
      icon={token.icon}
      symbol={token.symbol}
      isCrossChainToken
      tokenBalance={tokenUnitBalance}
      isBalanceVisible={isBalanceVisible}
      isLoading={isTokensOwnedLoading}
      rightContent={
        exchangeRate === undefined ? null : (
          <TokenCardBalanceInfo
            isLoading={isTokensOwnedLoading}
            change24h={change24h}
            isPositive24hChange={isPositive24hChange}
            renderFiatBalance={
              <FiatBalance
                balances={[fiatBalance]}
                isVisible={isBalanceVisible}
                typographyFont="bodySemiBold"
              />
            }
          />
        )
      }
    />
  )
})
