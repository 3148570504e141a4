/*
 * Lays out items of any type in a scrolling grid of two columns, with an optional header and
 * footer. The caller gives each item its key and its tile; the grid adds the spacing and keeps the
 * end clear of the tab bar.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list'
import type { ReactElement, Ref } from 'react'
import { View } from 'react-native'
import { useTabBarBottomMargin } from '@/design/hooks/useTabBarBottomMargin'

type Props<Item> = {
  data: Item[]
  keyOf: (item: Item) => string
  renderTile: (item: Item, index: number) => ReactElement
  onEndReached?: () => void
  header?: ReactElement
  footer?: ReactElement
  ref?: Ref<FlashListRef<Item>>
  testID: string
}

const GAP = 16
/**
 * Turns off FlashList's holding of the scroll position when the data changes. Kept outside the
 * component so that each render passes the same object.
 */
const stayInPlace = { disabled: true }

/** Two columns, of any length. */
export function TileGrid<Item>({ data, keyOf, renderTile, header, footer, ...list }: Props<Item>) {
  // The rest, such as onEndReached, ref and testID, goes to FlashList untouched.
  const { tabBarBottomMargin } = useTabBarBottomMargin()
  return (
    <FlashList
      data={data}
      keyExtractor={keyOf}
      numColumns={2}
      renderItem={({ item, index }) => <View style={{ paddingBottom: GAP }}>{renderTile(item, index)}</View>}
      onEndReachedThreshold={0.2}
      maintainVisibleContentPosition={stayInPlace}
      showsVerticalScrollIndicator={false}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      contentContainerStyle={{
        paddingHorizontal: 16,
        paddingTop: 8,
        paddingBottom: tabBarBottomMargin + GAP,
      }}
      {...list}
    />
  )
}
