/*
 * Turns the activities of a tab into one virtualized list in which day headings and entries are
 * rows of the same array. historyItems builds that array from the activities and the start of
 * today, and activityRow, run inside each entry, gives back the row that a tap hands to
 * openDetails. Loading and failures show at the edges: a failed refresh above the entries, a
 * failed page or a placeholder below them.
 */
import { useNavigation } from '@react-navigation/native'
import { FlashList } from '@shopify/flash-list'
import { memo, useCallback, useMemo } from 'react'
import { RefreshControl, View } from 'react-native'
import { Routes } from '@/constants/routes'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { useTheme } from '@/design/theme/useTheme'
import type { Activity } from '@/types'
import type { ActivityRouteParams } from '../routeParams'
import { ActivityBox } from '../rows/ActivityBox'
import type { ActivityRow } from '../rows/activityRow'
import { useRowContext } from '../rows/useRowContext'
import { useRowStyles } from '../rows/useRowStyles'
import { DayHeading } from './DayHeading'
import { HistoryNotice } from './HistoryNotice'
import { type HistoryItem, historyItems } from './historyItems'
import { SkeletonActivityBox } from './SkeletonActivityBox'
import { useToday } from './useToday'

type Props = {
  /** Newest first. */
  activities: readonly Activity[]
  /**
   * Loads the next page, both when the end comes near and when the notice at the bottom is tapped.
   */
  fetchActivities: () => Promise<void>
  refreshActivities: () => Promise<void>
  isFetching: boolean
  isRefreshing: boolean
  hasFailed: boolean
  hasNextPageFailed: boolean
}

const keyOf = ({ key }: HistoryItem) => key
/**
 * FlashList reuses views among rows of one type. The three kinds of heading are drawn alike and
 * share a type, while entries get their own.
 */
const typeOf = ({ kind }: HistoryItem) => (kind === 'entry' ? kind : 'day')
/**
 * Turns off FlashList's holding of the visible rows in place when rows are added above them. Kept
 * outside the component so that the prop stays the same object.
 */
const stayInPlace = { disabled: true }

export const ActivitySectionList = memo(function ActivitySectionList(props: Props) {
  const { activities, fetchActivities, refreshActivities, isFetching, isRefreshing } = props
  const { colors } = useTheme()
  const navigation = useNavigation()
  const context = useRowContext()
  const styles = useRowStyles()
  const today = useToday()
  // `today` is the start of a day, so it keeps its value until midnight and the rows are rebuilt
  // only for new activities or a new day.
  const items = useMemo(() => historyItems(activities, today), [activities, today])

  // Passes on the token and the swap flag that the row has already worked out, as the details
  // route expects them beside the activity.
  const openDetails = useCallback(
    (activity: Activity, { token, isSwap }: ActivityRow) => {
      const params: ActivityRouteParams[typeof Routes.ACTIVITY_DETAILS] = { activity, token, isSwap }
      navigation.navigate(Routes.ACTIVITY_DETAILS, params)
    },
    [navigation],
  )
  // ActivityBox is memoized, so context, styles and openDetails must keep their identity or the
  // visible entries draw again. The first heading has no gap above it, later ones have 24.
  const renderItem = useCallback(
    ({ item, index }: { item: HistoryItem; index: number }) =>
      item.kind === 'entry' ? (
        <ActivityBox activity={item.activity} context={context} styles={styles} onPress={openDetails} />
      ) : (
        <View style={{ paddingTop: index === 0 ? 0 : 24 }}>
          <DayHeading day={item} />
        </View>
      ),
    [context, styles, openDetails],
  )
  const footer = isFetching ? <SkeletonActivityBox /> : <BaseSpacer height={50} />
  return (
    <FlashList
      testID="ActivitySectionList"
      data={items}
      keyExtractor={keyOf}
      getItemType={typeOf}
      renderItem={renderItem}
      onEndReached={fetchActivities}
      onEndReachedThreshold={0.5}
      maintainVisibleContentPosition={stayInPlace}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={
        props.hasFailed ? <HistoryNotice onRetry={refreshActivities} testID="history-retry" /> : null
      }
      ListFooterComponent={
        <View style={{ paddingTop: 24 }}>
          {props.hasNextPageFailed && !isFetching ? (
            <HistoryNotice onRetry={fetchActivities} testID="history-retry-page" />
          ) : null}
          {footer}
        </View>
      }
      refreshControl={
        <RefreshControl refreshing={isRefreshing} onRefresh={refreshActivities} tintColor={colors.border} />
      }
      contentContainerStyle={{ paddingHorizontal: 16 }}
    />
  )
})
