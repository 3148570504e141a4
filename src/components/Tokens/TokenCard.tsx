/*
 * Prices a token from a price list and shows the result in the shared row. The token and the
 * official list yield a symbol, the symbol yields a price, and the price goes into the balance
 * hook as the rate. Without a price the row shows only the token and its balance.
 */
import { memo } from 'react'
import { useOskaneStatsTokenInfo } from '@/chain/market/useMarketData'
import { useAppSelector } from '@/store/hooks'
import { selectOfficialTokens } from '@/store/selectors/tokenSelectors'
import type { TokenWithBalance } from '@/types'
import { FiatBalance } from '../Fiat/FiatBalance'
import { priceListSymbol } from '../Fiat/priceListSymbol'
import { useAreBalancesLoading } from '../Fiat/useAreBalancesLoading'
import { useBalances } from '../Fiat/useBalances'
import { BaseTokenCard } from './BaseTokenCard'
import { TokenCardBalanceInfo } from './TokenCardBalanceInfo'

type Props = { tokenWithBalance: TokenWithBalance; isBalanceVisible: boolean }

/** Any token but the chain's own and those bridged from another chain. */
export const TokenCard = memo(function TokenCard({ tokenWithBalance: token, isBalanceVisible }: Props) {
  const official = useAppSelector(selectOfficialTokens)
  const { data: price } = useOskaneStatsTokenInfo(priceListSymbol(token, official))
  // A missing price becomes a rate of 0, which keeps the input a number. The worth that results
  // isn't shown, because the right side needs a price.
  const { fiatBalance, tokenUnitBalance } = useBalances({ token, exchangeRate: Number(price ?? 0) })
  const isLoading = useAreBalancesLoading(token.balance)
  // Alignment is set outright, so the row's symbol-based default doesn't apply. No 24-hour change
  // is passed, which leaves the right side with a single line.
  return (
    <BaseTokenCard
      icon={token.icon}
      symbol={token.symbol}
      tokenBalance={tokenUnitBalance}
      isBalanceVisible={isBalanceVisible}
      isLoading={isLoading}
      alignWithFiatBalance="center"
      rightContent={
        price ? (
          <TokenCardBalanceInfo
            isLoading={isLoading}
            renderFiatBalance={
              <FiatBalance
                balances={[fiatBalance]}
                isVisible={isBalanceVisible}
                typographyFont="bodySemiBold"
              />
            }
          />
        ) : null
      }
    />
  )
})
