import dayjs from 'dayjs'
import { memo } from 'react'
import { BaseCard } from '@/design/components/BaseCard'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import type { Activity } from '@/types'
import { ActivityIcon } from './ActivityIcon'
import { ActivityStatusIndicator } from './ActivityStatusIndicator'
import { type ActivityRow, activityRow, type RowContext } from './activityRow'
import { CounterpartyLine } from './CounterpartyLine'

type Props = {
  activity: Activity
  context: RowContext
  onPress: (activity: Activity, row: ActivityRow) => void
}

/** One entry of the history. Draws nothing for a kind that it doesn't know. */
export const ActivityBox = memo(function ActivityBox({ activity, context, onPress }: Props) {
  const { activityCard } = useTheme().colors
  const row = activityRow(activity, context)
  if (!row) return null

  const strong = { typographyFont: 'bodySemiBold', color: activityCard.title } as const
  const plain = { typographyFont: 'body', color: activityCard.subtitleBold } as const
  const { isInverted, description, counterparty, amount, amountDescription } = row
  return (
    <BaseCard
      testID={row.testID}
      onPress={() => onPress(activity, row)}
      style={{ alignItems: 'center', gap: 12 }}
    >
      <ActivityIcon name={row.icon} ground={row.ground} />
      <BaseView flex={1}>
        <BaseText typographyFont="captionRegular" color={activityCard.time}>
          {dayjs(activity.timestamp).format('HH:mm')}
        </BaseText>
        <BaseView flexDirection="row" gap={8}>
          <BaseText {...(isInverted ? plain : strong)} numberOfLines={1} flexShrink={1}>
            {row.title}
          </BaseText>
          {activity.status ? <ActivityStatusIndicator activityStatus={activity.status} /> : null}
        </BaseView>
        {counterparty ? <CounterpartyLine {...counterparty} /> : null}
        {description ? (
          <BaseText {...(isInverted ? strong : plain)} numberOfLines={1}>
            {description}
          </BaseText>
        ) : null}
      </BaseView>
      {amount || amountDescription ? (
        <BaseView alignItems="flex-end">
          <BaseText {...strong} numberOfLines={1}>
            {amount}
          </BaseText>
          <BaseText
            typographyFont="smallCaptionMedium"
            color={row.isSwap ? activityCard.swap : activityCard.subtitleLight}
            numberOfLines={1}
          >
            {amountDescription}
          </BaseText>
        </BaseView>
      ) : null}
    </BaseCard>
  )
})
