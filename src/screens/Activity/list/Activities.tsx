/*
 * Decides what one history tab shows from the state that useAccountActivities reports for its
 * filter. Entries win over everything else, so a reload or a failure leaves them on screen and the
 * list reports it around them. Without entries, loading gives placeholders, a failure gives an
 * error with a retry, and emptyComponent is left for when neither applies.
 */
import type { ReactElement } from 'react'
import { View } from 'react-native'
import { ListEmptyResults } from '@/components/Notices/ListEmptyResults'
import { useI18nContext } from '@/i18n'
import type { HistoryFilter } from '../history/filters'
import { useAccountActivities } from '../history/useAccountActivities'
import { ActivitySectionList } from './ActivitySectionList'
import { SkeletonActivityBox } from './SkeletonActivityBox'

type Props = { filter: HistoryFilter; emptyComponent: ReactElement }

const PLACEHOLDERS = [0, 1, 2, 3, 4, 5].map(position => `skeleton-${position}`)

/** The body of one tab: its entries, or why there are none. */
export function Activities({ filter, emptyComponent }: Props) {
  const { LL } = useI18nContext()
  const { activities, ...history } = useAccountActivities(filter)
  if (activities.length > 0) return <ActivitySectionList activities={activities} {...history} />
  if (history.isFetching) {
    return (
      <View style={{ flex: 1, overflow: 'hidden', paddingHorizontal: 16 }} testID="history-loading">
        {PLACEHOLDERS.map(key => (
          <SkeletonActivityBox key={key} />
        ))}
      </View>
    )
  }
  // An empty list after a failure proves nothing, so emptyComponent may only appear once hasFailed
  // is ruled out.
  if (!history.hasFailed) return emptyComponent
  return (
    <ListEmptyResults
      icon="icon-alert-circle"
      subtitle={LL.ACTIVITIES_NOT_UP_TO_DATE()}
      title={LL.COMMON_BTN_TRY_AGAIN()}
      onClick={history.refreshActivities}
    />
  )
}
