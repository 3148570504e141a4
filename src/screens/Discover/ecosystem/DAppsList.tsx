/*
 * Shows the dApps in a recycling list that asks for the next page near its end. While there are no
 * items, the space below the header holds skeletons or a notice. The header, rows and footer share
 * this one scroll, and the parent owns the data and the actions.
 */
import { useScrollToTop } from '@react-navigation/native'
import { FlashList, type FlashListRef } from '@shopify/flash-list'
import { type ReactElement, useCallback, useRef } from 'react'
import { View } from 'react-native'
import { ListEmptyResults } from '@/components/Notices/ListEmptyResults'
import { useI18nContext } from '@/i18n'
import type { DiscoveryDApp } from '@/types'
import { DAppHorizontalCard, DappHorizontalCardSkeleton } from './DAppHorizontalCard'
import { LoadingMoreFooter } from './LoadingMoreFooter'

interface Props {
  dapps: DiscoveryDApp[]
  /**
   * Read together with dapps: with none it brings the skeletons, with some the footer for a
   * further page.
   */
  isLoading: boolean
  onMorePress: (dapp: DiscoveryDApp) => unknown
  onOpenDApp: (dapp: DiscoveryDApp) => unknown
  onFetchNextPage: () => void
  /** Scrolls with the list: a list inside another scrolling view would load all of its pages at once. */
  header: ReactElement
}

const PLACEHOLDERS = [1, 2, 3, 4, 5, 6, 7]
/**
 * Addresses have to differ within the list, as two dApps with the same one would share a key.
 */
const keyOf = ({ href }: DiscoveryDApp) => href
/**
 * Sorting and filtering put other items in place of the visible ones; FlashList would otherwise
 * move the scroll position to follow the old ones. Kept outside so that the object stays the same.
 */
const stayInPlace = { disabled: true }

export function DAppsList({ dapps, isLoading, onMorePress, onOpenDApp, onFetchNextPage, header }: Props) {
  const { LL } = useI18nContext()
  const list = useRef<FlashListRef<DiscoveryDApp>>(null)
  // A press on the tab that is already open scrolls back to the top.
  useScrollToTop(list)
  // Stays the same while both callbacks do, which lets the memoised cards skip renders.
  const renderItem = useCallback(
    ({ item }: { item: DiscoveryDApp }) => (
      <View style={{ paddingHorizontal: 16, paddingBottom: 16 }}>
        <DAppHorizontalCard dapp={item} onOpenDApp={onOpenDApp} onPress={onMorePress} />
      </View>
    ),
    [onOpenDApp, onMorePress],
  )
  const empty = isLoading ? (
    <View style={{ paddingHorizontal: 16, gap: 16 }} testID="ecosystem-loading">
      {PLACEHOLDERS.map(position => (
        <DappHorizontalCardSkeleton key={position} />
      ))}
    </View>
  ) : (
    <View style={{ paddingVertical: 40 }}>
      <ListEmptyResults icon="icon-search" subtitle={LL.DISCOVER_NO_DAPPS_FOUND()} />
    </View>
  )
  return (
    <FlashList
      ref={list}
      testID="discover-list"
      data={dapps}
      keyExtractor={keyOf}
      renderItem={renderItem}
      onEndReached={onFetchNextPage}
      onEndReachedThreshold={0.5}
      maintainVisibleContentPosition={stayInPlace}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={header}
      ListEmptyComponent={empty}
      ListFooterComponent={<LoadingMoreFooter isLoading={isLoading && dapps.length > 0} />}
    />
  )
}
