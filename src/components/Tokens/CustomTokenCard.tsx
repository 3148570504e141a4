/*
 * Shows a token's logo, or a mark made from its symbol, beside its name and symbol. It keeps no
 * state and reads no store, so what it shows depends on its props alone.
 */
import { memo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseCustomTokenIcon } from '@/design/components/BaseCustomTokenIcon'
import { BaseImage } from '@/design/components/BaseImage'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import type { FungibleToken } from '@/types'

type Props = {
  /**
   * May be undefined, for instance before the token's data has arrived: the mark then gets an
   * empty symbol and both text lines stay blank, but the card keeps its place.
   */
  token?: Pick<FungibleToken, 'icon' | 'name' | 'symbol'>
  containerStyle?: StyleProp<ViewStyle>
}

const SIZE = 38
/**
 * Shared by the logo's backdrop and the symbol mark, so the text beside them doesn't shift between
 * the two. A radius of at least half the size makes a circle.
 */
const disc = { width: SIZE, height: SIZE, borderRadius: SIZE }

/** A token that is about to be added or removed. */
export const CustomTokenCard = memo(function CustomTokenCard({ token, containerStyle }: Props) {
  return (
    <BaseCard containerStyle={containerStyle} testID="CustomTokenCard">
      {token?.icon ? (
        <BaseView bg={COLORS.WHITE} alignItems="center" justifyContent="center" style={disc}>
          <BaseImage uri={token.icon} style={{ width: 20, height: 20 }} />
        </BaseView>
      ) : (
        <BaseCustomTokenIcon tokenSymbol={token?.symbol ?? ''} style={disc} />
      )}
      <BaseView w={75} pl={12} justifyContent="center">
        <BaseText typographyFont="buttonPrimary" numberOfLines={1}>
          {token?.name}
        </BaseText>
        <BaseText typographyFont="captionRegular" numberOfLines={1}>
          {token?.symbol}
        </BaseText>
      </BaseView>
    </BaseCard>
  )
})
