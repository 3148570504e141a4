/*
 * Draws one row of a list as a fixed-height rounded bar and hands the token, unchanged, to one of
 * two cards that fill it.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { TokenWithBalance } from '@/types'
import { BridgeTokenCard } from './BridgeTokenCard'
import { TokenCard } from './TokenCard'

type Props = { item: TokenWithBalance; isBalanceVisible: boolean; rootStyle?: StyleProp<ViewStyle> }

/**
 * Applied before rootStyle in the style array, so a height in rootStyle wins.
 */
export const TOKEN_CARD_HEIGHT = 72

/** A row of a token list. */
export function AnimatedTokenCard({ item, isBalanceVisible, rootStyle }: Props) {
  const { colors } = useTheme()
  // The choice rests on crossChainProvider alone.
  const Card = item.crossChainProvider ? BridgeTokenCard : TokenCard
  return (
    <BaseView
      flexDirection="row"
      bg={colors.card}
      borderRadius={12}
      px={16}
      style={[{ height: TOKEN_CARD_HEIGHT }, rootStyle]}
    >
      <Card tokenWithBalance={item} isBalanceVisible={isBalanceVisible} />
    </BaseView>
  )
}
