/*
 * Marks a transaction that is pending or has failed, with a small coloured label. Text, colour and
 * background all follow from one check.
 */
import { BaseText } from '@/design/components/BaseText'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { ActivityStatus } from '@/types'

type Props = { activityStatus: ActivityStatus }

/** A transaction that is done needs no mark. */
export function ActivityStatusIndicator({ activityStatus }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // ActivityBox already leaves the mark out for a success. This keeps the rule for other callers
  // too.
  if (activityStatus === ActivityStatus.SUCCESS) return null
  // Whatever is neither done nor pending is shown as failed.
  const isPending = activityStatus === ActivityStatus.PENDING
  return (
    <BaseText
      typographyFont="smallCaptionMedium"
      color={isPending ? colors.testnetText : COLORS.RED_700}
      bg={isPending ? colors.testnetBackground : COLORS.RED_100}
      borderRadius={4}
      px={6}
      testID={`activity-status-${activityStatus}`}
    >
      {isPending ? LL.ACTIVITIES_STATUS_pending() : LL.ACTIVITIES_STATUS_failed()}
    </BaseText>
  )
}
