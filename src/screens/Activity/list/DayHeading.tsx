/*
 * Draws the heading of one day: the title from dayTitle, below the year when historyItems has set
 * one. The item's key doubles as the testID.
 */
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { dayTitle } from './dayTitle'
import type { DayItem } from './historyItems'

export function DayHeading({ day }: { day: DayItem }) {
  const { LL } = useI18nContext()
  return (
    <BaseView role="heading" testID={day.key}>
      {day.year === undefined ? null : <BaseText typographyFont="captionSemiBold">{day.year}</BaseText>}
      <BaseText typographyFont="bodySemiBold">{dayTitle(day, LL)}</BaseText>
    </BaseView>
  )
}
