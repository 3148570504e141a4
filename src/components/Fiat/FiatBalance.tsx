import { useMemo } from 'react'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView, type BaseViewProps } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import type { TypographyFont } from '@/design/theme/typography'
import { useTheme } from '@/design/theme/useTheme'
import { combineFiatBalances } from './combineFiatBalances'
import { useFormatFiat } from './useFormatFiat'

export type FiatBalanceProps = Omit<BaseViewProps, 'children'> & {
  /** Fiat values as text, such as "12.34" or "< 0.01": their sum is shown. */
  balances?: readonly string[]
  isVisible?: boolean
  isLoading?: boolean
  typographyFont?: TypographyFont
  color?: string
  /** Where the largest letters would not fit: an amount must never be cut. */
  maxFontSizeMultiplier?: number
  /** Before the amount, unless a "< " stands there. */
  prefix?: string
}

const NONE: readonly string[] = []

export function FiatBalance({
  balances = NONE,
  isVisible = true,
  isLoading = false,
  typographyFont,
  color,
  maxFontSizeMultiplier,
  prefix = '',
  ...rest
}: FiatBalanceProps) {
  const { isDark } = useTheme()
  const { formatFiat } = useFormatFiat()
  const { amount, areAlmostZero } = useMemo(() => combineFiatBalances(balances), [balances])
  const text = useMemo(() => formatFiat({ amount, cover: !isVisible }), [formatFiat, amount, isVisible])

  if (isLoading) {
    return (
      <BaseView testID="fiat-balance-skeleton" {...rest}>
        <BaseSkeleton
          width={140}
          height={38.5}
          borderRadius={8}
          // In the dark theme the account card itself is lime green.
          boneColor={isDark ? COLORS.LIME_GREEN_DISABLED : COLORS.DARK_PURPLE}
          highlightColor={COLORS.LIGHT_PURPLE}
        />
      </BaseView>
    )
  }
  return (
    <BaseView testID="fiat-balance" {...rest}>
      <BaseView flexDirection="row">
        <BaseText typographyFont={typographyFont} color={color} maxFontSizeMultiplier={maxFontSizeMultiplier}>
          {(areAlmostZero && isVisible ? '< ' : prefix) + text}
        </BaseText>
      </BaseView>
    </BaseView>
  )
}
