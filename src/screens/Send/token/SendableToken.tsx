/*
 * Draws one token of the send flow as a card that reports its token when pressed. The touchable
 * wraps one of two cards: the one built here for addresses that AddressUtils counts as Oskane
 * tokens, and the shared animated card for the rest. Both show the balance, and the press hands
 * the whole token object back to the caller.
 */
import { memo } from 'react'
import { useTokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { AnimatedTokenCard, TOKEN_CARD_HEIGHT } from '@/components/Tokens/AnimatedTokenCard'
import { OskaneTokenCard } from '@/components/Tokens/OskaneTokenCard'
import { QSK } from '@/constants/tokens'
import { BaseTouchable } from '@/design/components/BaseTouchable'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { TokenWithBalance } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'

type Props = { token: TokenWithBalance; onPress: (token: TokenWithBalance) => void }

/** One of the chain's own tokens. */
function ChainTokenCard({ token }: Pick<Props, 'token'>) {
  const { colors } = useTheme()
  // Compared by address, so sharing the coin's symbol is not enough to be centred.
  const isCoin = AddressUtils.compareAddresses(token.address, QSK.address)
  return (
    <BaseView
      flexDirection="row"
      bg={colors.card}
      borderRadius={12}
      px={16}
      style={{ height: TOKEN_CARD_HEIGHT }}
    >
      <OskaneTokenCard
        tokenWithInfo={useTokenWithCompleteInfo(token)}
        isBalanceVisible
        alignWithFiatBalance={isCoin ? 'center' : undefined}
      />
    </BaseView>
  )
}

/**
 * memo compares props shallowly, so a caller that passes a new onPress on each render makes the
 * card render again.
 */
export const SendableToken = memo(function SendableToken({ token, onPress }: Props) {
  return (
    <BaseTouchable
      testID={`SEND_TOKEN_${token.symbol}`}
      haptics="Light"
      activeOpacity={0.6}
      action={() => onPress(token)}
    >
      {AddressUtils.isOskaneToken(token.address) ? (
        <ChainTokenCard token={token} />
      ) : (
        <AnimatedTokenCard item={token} isBalanceVisible />
      )}
    </BaseTouchable>
  )
})
