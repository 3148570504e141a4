/*
 * Renders a coloured notice with a status label and an explanation, or nothing for a successful
 * transaction. One test, pending or not, selects the colours and both texts together, so they
 * can't disagree.
 */
import { memo } from 'react'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { ActivityStatus } from '@/types'

type Props = { status: ActivityStatus }

/** Warns of a transaction that is not done, or has failed. */
export const TransactionStatusBox = memo(function TransactionStatusBox({ status }: Props) {
  // Has to stay above the early return, since hooks must run in the same order on every render.
  const { LL } = useI18nContext()
  if (status === ActivityStatus.SUCCESS) return null
  // Any status other than success and pending is shown as failed, including one added to the enum
  // later.
  const isPending = status === ActivityStatus.PENDING
  return (
    <BaseView
      testID={`transaction-status-${status}`}
      bg={isPending ? COLORS.PASTEL_ORANGE : COLORS.PASTEL_RED}
      borderRadius={12}
      p={12}
      gap={8}
    >
      <BaseView flexDirection="row">
        <BaseText
          typographyFont="captionMedium"
          color={COLORS.WHITE}
          bg={isPending ? COLORS.MEDIUM_ORANGE : COLORS.MEDIUM_RED}
          borderRadius={6}
          py={3}
          px={6}
        >
          {isPending ? LL.ACTIVITIES_STATUS_pending() : LL.ACTIVITIES_STATUS_failed()}
        </BaseText>
      </BaseView>
      <BaseText typographyFont="buttonSecondary" color={COLORS.DARK_PURPLE}>
        {isPending ? LL.ACTIVITIES_PENDING_DESCRIPTION() : LL.ACTIVITIES_FAILED_DESCRIPTION()}
      </BaseText>
    </BaseView>
  )
})
