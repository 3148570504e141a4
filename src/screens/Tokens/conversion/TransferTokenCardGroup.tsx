/*
 * Draws the two tokens of a conversion in one box, the source above the target, with an arrow
 * between them. It holds no state; both tokens come from the caller.
 */
import { StyleSheet } from 'react-native'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { FungibleToken } from '@/types'
import { ConvertedToken } from './ConvertedToken'

type Props = { fromToken: FungibleToken; toToken: FungibleToken }

export function TransferTokenCardGroup({ fromToken, toToken }: Props) {
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  // The arrow lies in a layer over the whole box, centred vertically. Both halves have the same
  // padding and icon size, so it falls on the dividing line. The layer lets touches through.
  return (
    <BaseView bg={colors.convertMossbayCard.inputBg} borderRadius={16}>
      <BaseView p={16}>
        <ConvertedToken token={fromToken} caption={LL.FROM()} text={fromToken.symbol} iconSize={36} />
      </BaseView>
      <BaseView style={{ height: 1, backgroundColor: colors.cardDivider }} />
      <BaseView p={16}>
        <ConvertedToken token={toToken} caption={LL.TO()} text={toToken.symbol} iconSize={36} />
      </BaseView>
      <BaseView
        pointerEvents="none"
        alignItems="flex-end"
        justifyContent="center"
        px={16}
        style={StyleSheet.absoluteFill}
      >
        <BaseIcon name="icon-arrow-down" size={24} color={COLORS.WHITE} bg={colors.switcher} />
      </BaseView>
    </BaseView>
  )
}
