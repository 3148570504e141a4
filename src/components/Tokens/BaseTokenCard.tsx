/*
 * Arranges finished pieces into a row and works out no amounts itself. The card components pass in
 * a formatted balance and a ready-made node for the right side. Hiding and loading are handled
 * here for the balance text only, so whoever supplies the right side must mask it and show its
 * loading state there.
 */
import type { ReactNode } from 'react'
import type { ViewStyle } from 'react-native'
import { QSK } from '@/constants/tokens'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { HIDDEN_BALANCE } from './hiddenBalance'
import { TokenImage } from './TokenImage'

type Props = {
  icon: string
  symbol: string
  tokenBalance: string
  isBalanceVisible: boolean
  /**
   * Swaps just the balance for a skeleton; the icon, the symbol and rightContent stay in place.
   */
  isLoading: boolean
  rightContent?: ReactNode
  /**
   * When undefined, whether left out or passed on as such, it becomes 'flex-start' if the symbol
   * equals QSK's and 'center' otherwise.
   */
  alignWithFiatBalance?: ViewStyle['alignItems']
  isOskaneToken?: boolean
  isCrossChainToken?: boolean
}

/** The row that every token card is: the token and its balance on the left, its worth on the right. */
export function BaseTokenCard({
  icon,
  symbol,
  tokenBalance,
  isBalanceVisible,
  isLoading,
  rightContent,
  alignWithFiatBalance = symbol === QSK.symbol ? 'flex-start' : 'center',
  isOskaneToken,
  isCrossChainToken,
}: Props) {
  // Both texts are cut to one line and capped at the full width of their wrapping row, so a long
  // symbol can't push past it.
  const { colors } = useTheme()
  return (
    <BaseView
      w={100}
      flexDirection="row"
      justifyContent="space-between"
      alignItems={alignWithFiatBalance}
      gap={12}
    >
      <BaseView flexDirection="row" flexShrink={1} gap={8}>
        <TokenImage iconSize={26} {...{ icon, symbol, isOskaneToken, isCrossChainToken }} />
        {/* A balance that doesn't fit beside the symbol goes below it. */}
        <BaseView flexDirection="row" flexWrap="wrap" flexShrink={1} pl={4} style={{ columnGap: 8 }}>
          <BaseText
            typographyFont="bodySemiBold"
            numberOfLines={1}
            containerStyle={{ minWidth: 30, maxWidth: '100%' }}
          >
            {symbol}
          </BaseText>
          {isLoading ? (
            <BaseSkeleton width={50} height={14} borderRadius={4} />
          ) : (
            <BaseText
              typographyFont="bodyMedium"
              color={colors.tokenCardText}
              numberOfLines={1}
              containerStyle={{ maxWidth: '100%' }}
              testID={`${symbol}_balance`}
            >
              {isBalanceVisible ? tokenBalance : HIDDEN_BALANCE}
            </BaseText>
          )}
        </BaseView>
      </BaseView>
      {rightContent}
    </BaseView>
  )
}
