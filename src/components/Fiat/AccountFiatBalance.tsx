import { BaseText } from '@/design/components/BaseText'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { combineFiatBalances } from './combineFiatBalances'
import { FiatBalance } from './FiatBalance'
import { totalFont } from './totalFont'
import { useAccountFiat } from './useAccountFiat'

type Props = { isLoading?: boolean; isVisible?: boolean }

/** What the selected account is worth. */
export function AccountFiatBalance({ isLoading = false, isVisible = true }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { balances, isLoading: arePricesLoading, lacksPrices } = useAccountFiat()
  const isWaiting = isLoading || (lacksPrices && arePricesLoading)

  // "0.00" would tell the owner of coins that they are gone.
  if (!isWaiting && lacksPrices && combineFiatBalances(balances).amount === 0) {
    return (
      <BaseText typographyFont="subSubTitle" color={colors.textReversed} testID="fiat-balance-unknown">
        {LL.ERROR_PRICE_FEED_NOT_AVAILABLE()}
      </BaseText>
    )
  }
  return (
    <FiatBalance
      balances={balances}
      isLoading={isWaiting}
      isVisible={isVisible}
      color={colors.textReversed}
      typographyFont={totalFont(balances)}
      maxFontSizeMultiplier={1.3}
    />
  )
}
