/*
 * Shows the total fiat value of the selected account, a skeleton while figures are pending, or a
 * message when no honest total can be given. Waiting for balances and prices is limited to 30
 * seconds; the caller's isLoading has no such limit.
 */
import { useEffect, useState } from 'react'
import { BaseText } from '@/design/components/BaseText'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { combineFiatBalances } from './combineFiatBalances'
import { FiatBalance } from './FiatBalance'
import { totalFont } from './totalFont'
import { useAccountFiat } from './useAccountFiat'

type Props = { isLoading?: boolean; isVisible?: boolean }

/** How long bones say more than words. */
const PATIENCE = 30_000

function useIsLate(isWaiting: boolean): boolean {
  const [isLate, setIsLate] = useState(false)
  useEffect(() => {
    if (!isWaiting) return undefined
    // The third argument is passed to setIsLate when the timer fires.
    const timer = setTimeout(setIsLate, PATIENCE, true)
    // Runs when waiting ends as well as on unmount, so the next wait starts with its full time
    // again.
    return () => {
      clearTimeout(timer)
      setIsLate(false)
    }
  }, [isWaiting])
  return isLate
}

/** What the selected account is worth. */
export function AccountFiatBalance({ isLoading = false, isVisible = true }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  const { balances, isIncomplete, isLoading: arePricesLoading, lacksPrices } = useAccountFiat()
  const isPending = isIncomplete || arePricesLoading
  const isLate = useIsLate(isPending)
  // Once late, incomplete balances lead to the message below, while prices that are merely still
  // loading let the sum through unless it is zero for lack of prices.
  const isWaiting = isLoading || (isPending && !isLate)

  // Neither a sum without most of the tokens nor "0.00" may tell the owner that they are gone.
  if (!isWaiting && (isIncomplete || (lacksPrices && combineFiatBalances(balances).amount === 0))) {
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
