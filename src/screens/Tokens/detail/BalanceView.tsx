/*
 * Draws one row with a token's icon, symbol and amount on the left and its worth on the right. The
 * two sides wait separately: the amount needs just the balance, the worth needs the exchange rate
 * as well. The DAO's two tokens get a centred worth and no price error. Hiding balances masks the
 * amount and is passed on to the fiat figure, while the 24 hour change stays readable.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { useAreBalancesLoading } from '@/components/Fiat/useAreBalancesLoading'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import type { TokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { HIDDEN_BALANCE } from '@/components/Tokens/hiddenBalance'
import { TokenImage } from '@/components/Tokens/TokenImage'
import { B4LT, R3AP } from '@/constants/tokens'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'

type Props = {
  tokenWithInfo: TokenWithCompleteInfo
  /**
   * When false, HIDDEN_BALANCE replaces the amount, so not even its length shows.
   */
  isBalanceVisible: boolean
  /** Such as "+1.25%". */
  change24h?: string
  /**
   * Sets the colour only, the sign being part of the text. Left out, it counts as false and the
   * change takes the negative colour.
   */
  isPositiveChange?: boolean
  /** In place of the row's own layout. */
  containerStyle?: StyleProp<ViewStyle>
}

/**
 * One element for both places, made once because nothing in it depends on props or theme.
 */
const skeleton = <BaseSkeleton width={60} height={14} borderRadius={4} />
/**
 * Passed to the formatter of the amount; the fiat figure doesn't use it.
 */
const DECIMALS = 7

/** How much of a token the account holds, and what it is worth. */
export function BalanceView({
  tokenWithInfo,
  isBalanceVisible,
  change24h,
  isPositiveChange = false,
  containerStyle,
}: Props) {
  const { symbol, address, icon, decimals, crossChainProvider, balance, fiatBalance } = tokenWithInfo
  const { exchangeRate, exchangeRateLoading } = tokenWithInfo
  const { LL } = useI18nContext()
  const { colors } = useTheme()
  const { formatLocale } = useFormatFiat()
  // Kept apart from exchangeRateLoading, so that a known amount isn't held back by a slow price.
  const areBalancesLoading = useAreBalancesLoading(balance)
  // A missing balance is written as zero. The stored amount is in base units and has to be scaled
  // before it is formatted: "1500000" with 6 decimals stands for 1.5.
  const amount = BigNutils(balance?.balance ?? '0')
    .toHuman(decimals)
    .toTokenFormatFull_string(DECIMALS, formatLocale)
  // A change of next to nothing says nothing.
  const hasWorth = Number(fiatBalance) > 0
  // Affects the worth alone, its alignment and what happens without a price; the left side is the
  // same for all tokens.
  const isDaoToken = [R3AP.symbol, B4LT.symbol].includes(symbol)

  const worth = () => {
    // Has to come before the check of the rate, which can be undefined merely because it is still
    // on its way. Otherwise the error would flash up during loading.
    if (exchangeRateLoading || areBalancesLoading) return skeleton
    if (exchangeRate === undefined) {
      // Their card says it above them, and the amounts need the room.
      if (isDaoToken) return null
      return <BaseText typographyFont="bodyMedium">{LL.ERROR_PRICE_FEED_NOT_AVAILABLE()}</BaseText>
    }
    // The change needs both a worth above zero and a text. A fiat balance that can't be read as a
    // number becomes NaN, fails the comparison and hides the change just as 0 does.
    return (
      <BaseView gap={2} alignItems={isDaoToken ? 'center' : 'flex-end'}>
        <FiatBalance balances={[fiatBalance]} isVisible={isBalanceVisible} typographyFont="bodySemiBold" />
        {hasWorth && change24h ? (
          <BaseText
            typographyFont="captionRegular"
            color={isPositiveChange ? colors.positive : colors.negative}
          >
            {change24h}
          </BaseText>
        ) : null}
      </BaseView>
    )
  }
  return (
    <BaseView flexDirection="row" justifyContent="space-between" gap={12} style={containerStyle}>
      <BaseView flexDirection="row" flexShrink={1} gap={12}>
        <TokenImage
          icon={icon}
          symbol={symbol}
          isOskaneToken={AddressUtils.isOskaneToken(address)}
          isCrossChainToken={crossChainProvider !== undefined}
          iconSize={26}
        />
        <BaseText typographyFont="bodySemiBold" numberOfLines={1}>
          {symbol}
        </BaseText>
        {areBalancesLoading ? (
          skeleton
        ) : (
          <BaseText
            typographyFont="bodyMedium"
            color={colors.tokenCardText}
            numberOfLines={1}
            containerStyle={{ flexShrink: 1 }}
            testID="BalanceView-amount"
          >
            {isBalanceVisible ? amount : HIDDEN_BALANCE}
          </BaseText>
        )}
      </BaseView>
      {worth()}
    </BaseView>
  )
}
