/*
 * Puts a token's price state in front of BalanceView: a skeleton while loading, an error text
 * without a rate, and otherwise the row with its 24 hour change.
 */
import { useTokenCardFiatInfo } from '@/components/Fiat/useTokenCardFiatInfo'
import type { TokenWithCompleteInfo } from '@/components/Fiat/useTokenWithCompleteInfo'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { BalanceView } from './BalanceView'

type Props = { token: TokenWithCompleteInfo; isBalanceVisible: boolean }

export function PricedBalanceArea({ token, isBalanceVisible }: Props) {
  const { LL } = useI18nContext()
  const { isLoading, exchangeRate, change24h, isPositive24hChange } = useTokenCardFiatInfo(token)
  // Checked before the rate, since a rate that is still loading may be undefined too and would
  // pass for an error.
  if (isLoading) return <BaseSkeleton width={60} height={14} borderRadius={4} />
  if (exchangeRate === undefined) {
    return <BaseText typographyFont="bodyMedium">{LL.ERROR_PRICE_FEED_NOT_AVAILABLE()}</BaseText>
  }
  return (
    <BalanceView
      tokenWithInfo={token}
      isBalanceVisible={isBalanceVisible}
      change24h={change24h}
      isPositiveChange={isPositive24hChange}
    />
  )
}
