/*
 * Draws one row for a token the account holds, with its icon, shortened name and balance, and a
 * placeholder of like shape for rows still loading. Pressing a row hands its token to the parent,
 * which decides what happens next.
 */
import { memo } from 'react'
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { BaseCustomTokenIcon } from '@/design/components/BaseCustomTokenIcon'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseTouchableBox } from '@/design/components/BaseTouchableBox'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { FungibleToken } from '@/types'
import type { OwnedToken } from './useTokensOwned'

/**
 * The callback receives the token without its balance.
 */
type Props = { owned: OwnedToken; onTogglePress: (token: FungibleToken) => void }

/**
 * Shared with the placeholder, where it is also the corner radius and so gives a circle. Change it
 * in one place and both stay alike.
 */
const SIZE = 38
/**
 * A name of 27 characters stays whole; one of 28 is cut to its first 26, followed by three dots.
 */
const LONGEST_NAME = 27

/**
 * The memo pays off only while the parent passes the same onTogglePress and the same owned object;
 * otherwise each row renders with the list.
 */
export const CustomTokenBox = memo(function CustomTokenBox({ owned, onTogglePress }: Props) {
  const { colors } = useTheme()
  const { formatLocale } = useFormatFiat()
  const { name, symbol, decimals } = owned.token
  return (
    <BaseTouchableBox
      haptics="Light"
      action={() => onTogglePress(owned.token)}
      innerContainerStyle={{ gap: 12 }}
      testID={`CustomTokenBox-${symbol}`}
    >
      <BaseCustomTokenIcon tokenSymbol={symbol} style={{ width: SIZE, height: SIZE }} />
      <BaseView flex={1} gap={4}>
        <BaseText typographyFont="bodyMedium" numberOfLines={1}>
          {name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME - 1)}...` : name}
        </BaseText>
        <BaseText typographyFont="caption" fontSize={10} numberOfLines={1}>
          {`${BalanceUtils.getTokenUnitBalance(owned.balance, decimals, 2, formatLocale)} ${symbol}`}
        </BaseText>
      </BaseView>
      <BaseIcon name="icon-plus" size={24} color={colors.text} />
    </BaseTouchableBox>
  )
})

/** Takes the place of a row that is still to come. */
export function SkeletonCustomTokenBox() {
  // Only the card colour is taken from the theme, so the placeholder needs no token.
  const { colors } = useTheme()
  return (
    <BaseView flexDirection="row" gap={12} px={16} py={12} borderRadius={16} bg={colors.card}>
      <BaseSkeleton width={SIZE} height={SIZE} borderRadius={SIZE} />
      <BaseView gap={8}>
        <BaseSkeleton width={120} height={10} borderRadius={4} />
        <BaseSkeleton width={60} height={8} borderRadius={4} />
      </BaseView>
    </BaseView>
  )
}
