/*
 * Stacks the paid side of a swap above the received side. For each address it looks up the token
 * and a market rate, and swapSideTexts turns these and the raw amount into the texts that a
 * TokenBox shows. The two sides are independent, so one can have a worth while the other has none.
 * Both rates are asked for in the user's chosen currency.
 */
import { memo } from 'react'
import { View } from 'react-native'
import { useExchangeRate } from '@/chain/market/useMarketData'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import { AddressUtils } from '@/utils/AddressUtils'
import { SWAP_SIDE, swapMarketId, swapSideTexts } from './swapSide'
import { TokenBox } from './TokenBox'
import { useSwappedTokens } from './useSwappedTokens'

type Props = {
  /** "0x0" for the chain's coin. */
  paidTokenAddress: string
  /**
   * Takes the same form as the paid address, since both go through the same lookups.
   */
  receivedTokenAddress: string
  /** In base units. */
  paidTokenAmount: string
  /**
   * Scaled by the token's decimals before display: 1234567 with 6 decimals reads 1.23.
   */
  receivedTokenAmount: string
  /** Asked for a token that the wallet doesn't list. */
  onAddCustomToken: (address: string) => void
}

export const SwapCard = memo(function SwapCard(props: Props) {
  const { paidTokenAddress, receivedTokenAddress, paidTokenAmount, receivedTokenAmount } = props
  const { colors, shadows } = useTheme()
  const { formatLocale } = useFormatFiat()
  const vs_currency = useAppSelector(selectCurrency)
  // The received address goes first here, the reverse of the order elsewhere. Both are strings, so
  // the compiler would not notice a mix-up.
  const { paidToken, receivedToken } = useSwappedTokens(receivedTokenAddress, paidTokenAddress)
  // The id is undefined for tokens that swapMarketId doesn't price. As long as the rate is
  // undefined, the side shows its amount without a worth.
  const { data: paidRate } = useExchangeRate({ id: swapMarketId(paidTokenAddress), vs_currency })
  const { data: receivedRate } = useExchangeRate({ id: swapMarketId(receivedTokenAddress), vs_currency })
  // The spread adds nothing while a token is unknown, which leaves amount and fiatValue undefined.
  // The arrow icon comes last and is positioned absolutely, so it lies over both boxes without
  // taking up room.
  return (
    <BaseView w={100} bg={colors.card} borderRadius={16} style={shadows.card}>
      <TokenBox
        provenance={SWAP_SIDE.PAID}
        addressFull={paidTokenAddress}
        addressShort={AddressUtils.humanAddress(paidTokenAddress)}
        token={paidToken}
        onAddCustomToken={props.onAddCustomToken}
        {...swapSideTexts(paidToken, paidTokenAmount, paidRate, formatLocale)}
      />
      <BaseView w={100} bg={colors.background} style={{ height: 1 }} />
      <TokenBox
        provenance={SWAP_SIDE.RECEIVED}
        addressFull={receivedTokenAddress}
        addressShort={AddressUtils.humanAddress(receivedTokenAddress)}
        token={receivedToken}
        onAddCustomToken={props.onAddCustomToken}
        {...swapSideTexts(receivedToken, receivedTokenAmount, receivedRate, formatLocale)}
      />
      <View style={{ position: 'absolute', right: 20, top: '50%', marginTop: -20 }}>
        <BaseIcon name="icon-arrow-left-right" size={24} color={COLORS.WHITE} bg={colors.switcher} />
      </View>
    </BaseView>
  )
})
