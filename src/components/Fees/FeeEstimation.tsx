/*
 * Shows the fee in the chosen token, its fiat value when one is known, the token button and any
 * balance alert. The two exported variants differ in which figure they take from the options of
 * the selected speed, in the caption, and in whether the amount can blink; both pass the rest to
 * one shared layout. The exchange rate and currency are read there, while the fee and the balance
 * flags come from the parent.
 */
import Animated from 'react-native-reanimated'
import { getCoinGeckoIdBySymbol } from '@/chain/market/coinIds'
import { useExchangeRate } from '@/chain/market/useMarketData'
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectCurrency } from '@/store/selectors/preferenceSelectors'
import type { FeeOptions } from '@/transactions/fees/FeeOption'
import type { GasPriceCoefficient } from '@/types'
import type { BigNumberUtils } from '@/utils/BigNutils'
import { NoTokensAvailableForFee, NoZemtBalanceAlert } from './FeeAlert'
import { feeInFiat, feeText } from './feeFigures'
import { TokenSelector } from './TokenSelector'
import { useBlinkStyles } from './useBlinkStyles'

type CommonProps = {
  /** Symbol of the fee token. */
  selectedDelegationToken: string
  onDelegationTokenClicked: () => void
  /**
   * Matters only while hasEnoughBalanceOnAny is true; otherwise the no-tokens alert is shown
   * whatever this says.
   */
  isEnoughBalance: boolean
  hasEnoughBalanceOnAny: boolean
  /**
   * While true, a skeleton stands in place of both the amount and the fiat value; the token button
   * stays where it is.
   */
  isFirstTimeLoadingFees: boolean
}

type Props = CommonProps & { options: FeeOptions; selectedFeeOption: GasPriceCoefficient }

/**
 * Seconds left, inclusive: with 4 left the amount is steady, with 3 it starts to blink.
 */
const BLINKS_FROM = 3
/**
 * Keeps the symbol and the figure from being split at a line end, while the row may still wrap the
 * fiat value below them.
 */
const NO_BREAK_SPACE = '\u00A0'

type EstimationProps = CommonProps & { caption: string; fee: BigNumberUtils; isBlinking?: boolean }

function Estimation({
  caption,
  fee,
  isBlinking = false,
  selectedDelegationToken: symbol,
  onDelegationTokenClicked,
  isEnoughBalance,
  hasEnoughBalanceOnAny,
  isFirstTimeLoadingFees,
}: EstimationProps) {
  const { colors } = useTheme()
  const { formatValue } = useFormatFiat()
  const currency = useAppSelector(selectCurrency)
  // The rate depends on both the token and the currency, so switching either asks for another one.
  const { data: rate } = useExchangeRate({ id: getCoinGeckoIdBySymbol[symbol], vs_currency: currency })
  const blink = useBlinkStyles({ enabled: isBlinking, duration: 1000 })
  // Undefined leaves the fiat value out, so the fee in tokens still shows without it.
  const fiat = feeInFiat(fee, rate)
  return (
    <BaseView gap={12}>
      <BaseView flexDirection="row" justifyContent="space-between" gap={12}>
        <BaseView gap={4} flexShrink={1}>
          <BaseText typographyFont="captionMedium" color={colors.subtitle}>
            {caption}
          </BaseText>
          {isFirstTimeLoadingFees ? (
            <BaseSkeleton testID="GAS_FEE_SKELETON" width={60} height={14} borderRadius={4} />
          ) : (
            <Animated.View style={[{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 }, blink]}>
              <BaseText typographyFont="bodySemiBold" testID="GAS_FEE">
                {symbol + NO_BREAK_SPACE + feeText(fee, formatValue)}
              </BaseText>
              {fiat === undefined ? null : (
                <FiatBalance balances={[fiat]} typographyFont="bodyMedium" color={colors.subtitle} />
              )}
            </Animated.View>
          )}
        </BaseView>
        <TokenSelector token={symbol} onPress={onDelegationTokenClicked} />
      </BaseView>
      {hasEnoughBalanceOnAny ? (
        <NoZemtBalanceAlert delegationToken={symbol} isEnoughBalance={isEnoughBalance} />
      ) : (
        <NoTokensAvailableForFee isEnoughBalance={hasEnoughBalanceOnAny} />
      )}
    </BaseView>
  )
}

/** Of the dynamic scheme, whose fees change with every block. */
export function PelagonEstimation({
  options,
  selectedFeeOption,
  secondsRemaining,
  ...rest
}: Props & { secondsRemaining: number }) {
  const { LL } = useI18nContext()
  // This variant quotes maxFee, the legacy one estimatedFee, each from the entry of the selected
  // speed.
  const { maxFee } = options[selectedFeeOption]
  return (
    <Estimation caption={LL.MAX_FEE()} fee={maxFee} isBlinking={secondsRemaining <= BLINKS_FROM} {...rest} />
  )
}

export function LegacyEstimation({ options, selectedFeeOption, ...rest }: Props) {
  const { LL } = useI18nContext()
  return <Estimation caption={LL.GAS_FEE()} fee={options[selectedFeeOption].estimatedFee} {...rest} />
}
