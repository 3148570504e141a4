/*
 * Shows what is sent and, for an undelegated send of the gas token, what it costs with the fee.
 * The amount arrives in token units and the total in base units, so each is converted for
 * whichever of text and fiat needs the other form. Figures of the gas token go through
 * PulsingText, which makes a change visible; those of other tokens are plain.
 */
import { BalanceUtils } from '@/chain/balances/BalanceUtils'
import { useTokenRate } from '@/chain/market/useTokenRate'
import { FiatBalance } from '@/components/Fiat/FiatBalance'
import { useFormatFiat } from '@/components/Fiat/useFormatFiat'
import { ZEMT } from '@/constants/tokens'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import type { FungibleToken } from '@/types'
import { AddressUtils } from '@/utils/AddressUtils'
import { BigNutils } from '@/utils/BigNutils'
import { PulsingText } from './PulsingText'
import { shownAmount } from './shownAmount'

type Props = {
  /** In token units. */
  amount: string
  token: FungibleToken
  /** Amount and fee in base units; absent until the fee is known. */
  txCostTotal?: string
  /**
   * Hides the total of a gas token send.
   */
  isDelegated: boolean
  /**
   * Chooses the colour of the pulse, success or danger; the figures themselves don't depend on it.
   */
  isEnoughGas: boolean
}

export function TotalSendAmountView({ amount, token, txCostTotal, isDelegated, isEnoughGas }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { formatLocale } = useFormatFiat()
  const rate = useTokenRate(token)
  // Decides the layout: the gas token has its fiat value beside the total, other tokens have it
  // beside the amount and show no total.
  const isGasToken = AddressUtils.compareAddresses(token.address, ZEMT.address)

  const caption = (text: string) => (
    <BaseText typographyFont="captionMedium" color={colors.subtitle}>
      {text}
    </BaseText>
  )
  // Expects base units. Without a rate it draws nothing, rather than a value of zero.
  const fiat = (baseUnits: string) =>
    rate ? (
      <FiatBalance
        prefix="≈ "
        typographyFont="bodyMedium"
        color={colors.subtitle}
        balances={[BalanceUtils.getFiatBalance(baseUnits, rate, token.decimals)]}
      />
    ) : null

  // Cut to four decimals, not rounded: 1234.56789 reads 1,234.5678 in en-US, and 0.00001 reads <
  // 0.0001.
  const amountText = `${shownAmount(amount, formatLocale)} ${token.symbol}`
  // With 18 decimals, 10000000000000000000 becomes 10. While the fee is unknown this stays
  // undefined and a skeleton takes the place of the total.
  const total = txCostTotal && BigNutils(txCostTotal).toHuman(token.decimals).toString
  return (
    <BaseView bg={colors.card} borderRadius={12} p={16} gap={16}>
      <BaseText typographyFont="buttonPrimary" role="heading">
        {LL.SEND_DETAILS()}
      </BaseText>
      <BaseView gap={4}>
        {caption(LL.SEND_AMOUNT())}
        <BaseView flexDirection="row" flexWrap="wrap" gap={8}>
          {isGasToken ? (
            <PulsingText testID="SEND_SUMMARY_AMOUNT" value={amountText} isEnoughGas={isEnoughGas} />
          ) : (
            <>
              <BaseText typographyFont="subSubTitle" testID="SEND_SUMMARY_AMOUNT">
                {amountText}
              </BaseText>
              {fiat(BigNutils(amount).addTrailingZeros(token.decimals).toString)}
            </>
          )}
        </BaseView>
      </BaseView>
      {isGasToken && !isDelegated ? (
        <BaseView gap={4}>
          {caption(LL.SEND_TOTAL_COST())}
          {txCostTotal && total ? (
            <BaseView flexDirection="row" flexWrap="wrap" gap={8}>
              <PulsingText
                testID="SEND_SUMMARY_TOTAL"
                value={`${shownAmount(total, formatLocale)} ${token.symbol}`}
                isEnoughGas={isEnoughGas}
              />
              {fiat(txCostTotal)}
            </BaseView>
          ) : (
            <BaseSkeleton width={90} height={18} borderRadius={4} />
          )}
        </BaseView>
      ) : null}
    </BaseView>
  )
}
