/*
 * Lists the bookmarked dApps and lets the user put them in another order. The store's list is
 * copied into `shown`, which dragging changes and `save` writes back; until then the new order
 * lives in this component alone. `isEditMode` switches the header button, the cards' right-hand
 * action and scrolling together. Outside edit mode a card opens its dApp or the options sheet, and
 * a long press starts editing.
 */
import { useCallback, useState } from 'react'
import { View } from 'react-native'
import DraggableFlatList, { type RenderItemParams } from 'react-native-draggable-flatlist'
import { AnimatedSaveHeaderButton } from '@/components/HeaderButtons/AnimatedSaveHeaderButton'
import { ReorderIconHeaderButton } from '@/components/HeaderButtons/ReorderIconHeaderButton'
import { Layout } from '@/components/Layout/Layout'
import { ListEmptyResults } from '@/components/Notices/ListEmptyResults'
import { BaseSpacer } from '@/design/components/BaseSpacer'
import { BaseText } from '@/design/components/BaseText'
import { useI18nContext } from '@/i18n'
import { useAppDispatch, useAppSelector } from '@/store/hooks'
import { selectBookmarkedDapps } from '@/store/selectors/discoverySelectors'
import { reorderBookmarks } from '@/store/slices/discoverySlice'
import type { DiscoveryDApp } from '@/types'
import { useDAppActions } from '../useDAppActions'
import { useDAppOptions } from '../useDAppOptions'
import { FavoriteDAppCard } from './FavoriteDAppCard'

/**
 * Serves as the row's identity while it is dragged, so two bookmarks must not share an `href`.
 */
const keyOf = ({ href }: DiscoveryDApp) => href

/** As they are kept: pages of the user's own choice stay behind the catalogue's dApps. */
const inTheirLists = (dapps: readonly DiscoveryDApp[]) => [
  ...dapps.filter(({ isCustom }) => !isCustom),
  ...dapps.filter(({ isCustom }) => isCustom),
]

export function FavouritesScreen() {
  const { LL } = useI18nContext()
  const dispatch = useAppDispatch()
  const stored = useAppSelector(selectBookmarkedDapps)
  const [isEditMode, setIsEditMode] = useState(false)
  // `stored` is only the starting value here; later changes of the store come in through the
  // comparison of lengths below. That sets state while rendering, which React allows because the
  // lengths are equal on the next pass and the loop ends. An order not yet saved is dropped when
  // this happens.
  const [shown, setShown] = useState(stored)
  const { onDAppPress } = useDAppActions()
  const { openOptions, optionsSheet } = useDAppOptions()
  // Something was added or removed meanwhile.
  if (shown.length !== stored.length) setShown(stored)

  // Kept stable for the memoised cards, which receive it as `onLongPress`.
  const edit = useCallback(() => setIsEditMode(true), [])
  const save = () => {
    dispatch(reorderBookmarks(shown))
    setIsEditMode(false)
  }
  // In edit mode a short press at the right does nothing and a long one calls `drag`. Outside it
  // the short press opens the options and the long one has no handler.
  const renderItem = ({ item, drag, isActive }: RenderItemParams<DiscoveryDApp>) => (
    <FavoriteDAppCard
      dapp={item}
      isEditMode={isEditMode}
      isActive={isActive}
      onPress={onDAppPress}
      onLongPress={edit}
      onRightActionPress={isEditMode ? () => undefined : openOptions}
      onRightActionLongPress={isEditMode ? drag : undefined}
    />
  )
  // `extraData` is needed because `data` stays the same array when edit mode starts, and the rows
  // would not redraw. A drop goes through `inTheirLists`: A, custom X, B becomes A, B, X.
  return (
    <>
      <Layout
        safeAreaTestID="FavouritesScreen"
        title={LL.FAVOURITES_DAPPS_TITLE()}
        headerRightElement={
          isEditMode ? (
            <AnimatedSaveHeaderButton action={save} testID="favourites-save" />
          ) : (
            <ReorderIconHeaderButton action={edit} testID="favourites-reorder" />
          )
        }
        fixedBody={
          <View style={{ flex: 1, paddingHorizontal: 8, paddingTop: 16 }}>
            <BaseText typographyFont="bodySemiBold" px={8} pb={8}>
              {`${stored.length} dApps`}
            </BaseText>
            {shown.length === 0 ? (
              <ListEmptyResults icon="icon-search" subtitle={LL.FAVOURITES_DAPPS_NO_RECORDS()} />
            ) : (
              <DraggableFlatList
                data={shown}
                extraData={isEditMode}
                keyExtractor={keyOf}
                renderItem={renderItem}
                onDragEnd={({ data }) => setShown(inTheirLists(data))}
                scrollEnabled={!isEditMode}
                containerStyle={{ flex: 1 }}
                ListFooterComponent={<BaseSpacer height={24} />}
              />
            )}
          </View>
        }
      />
      {optionsSheet}
    </>
  )
}
