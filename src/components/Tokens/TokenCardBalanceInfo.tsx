/*
 * Stacks a worth over its 24-hour change, aligned to the right, with skeletons while loading.
 */
import type { ReactNode } from 'react'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'

type Props = {
  renderFiatBalance: ReactNode
  /**
   * The second skeleton needs a change24h that is already known; otherwise loading shows one bar.
   */
  isLoading: boolean
  /** Such as "+1.25%"; without it there is no second line. */
  change24h?: string
  /**
   * Only picks the colour: undefined is drawn like a fall. The sign must already be in change24h.
   */
  isPositive24hChange?: boolean
}

/**
 * One constant element, used for both lines.
 */
const skeleton = <BaseSkeleton width={60} height={14} borderRadius={4} />

/** The right side of a token card. */
export function TokenCardBalanceInfo({
  renderFiatBalance,
  isLoading,
  change24h,
  isPositive24hChange,
}: Props) {
  const { colors } = useTheme()
  return (
    <BaseView alignItems="flex-end" justifyContent="center" gap={2}>
      {isLoading ? skeleton : renderFiatBalance}
      {change24h && isLoading ? skeleton : null}
      {change24h && !isLoading ? (
        <BaseText
          typographyFont="captionRegular"
          color={isPositive24hChange ? colors.positive : colors.negative}
        >
          {change24h}
        </BaseText>
      ) : null}
    </BaseView>
  )
}
