import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import type { TypographyFont } from '@/design/theme/typography'
import { useI18nContext } from '@/i18n'
import { FiatBalance } from '../Fiat/FiatBalance'

type Props = {
  balances: readonly string[]
  exchangeRate?: number
  isLoading: boolean
  isVisible: boolean
  /** Of the words that stand where there is no price. */
  messageFont: TypographyFont
}

/** The worth of one of the chain's own tokens. */
export function PricedBalance({ balances, exchangeRate, isLoading, isVisible, messageFont }: Props) {
  const { LL } = useI18nContext()
  if (isLoading) return <BaseSkeleton width={60} height={14} borderRadius={4} />
  if (exchangeRate === undefined) {
    return (
      <BaseText typographyFont={messageFont} align="right" style={{ maxWidth: 130 }}>
        {LL.ERROR_PRICE_FEED_NOT_AVAILABLE()}
      </BaseText>
    )
  }
  return <FiatBalance balances={balances} isVisible={isVisible} typographyFont="bodySemiBold" />
}
