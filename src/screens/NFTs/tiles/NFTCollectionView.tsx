/*
 * Shows one collection as a tile with its name and the number owned, inside a menu that opens on a
 * long press. The hidden state from useToggleCollection decides both the menu's words and the
 * cover over the picture, so the two change together. A tap hands the address to onOpen, but only
 * once the collection is marked as updated; until then the tile gets no handler and is announced
 * as disabled.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { LongPressProvider } from '@/components/SwipeableRow/LongPressProvider'
import { BaseText } from '@/design/components/BaseText'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import type { NftCollection } from '@/types'
import { useToggleCollection } from '../hooks/useToggleCollection'
import { MediaTile } from './MediaTile'

type Props = { collection: NftCollection; index: number; onOpen: (collectionAddress: string) => void }

/** A long press hides the collection, or shows it again. */
export const NFTCollectionView = memo(function NFTCollectionView({ collection, index, onOpen }: Props) {
  const { LL } = useI18nContext()
  const { onToggleCollection, isBlacklisted } = useToggleCollection(collection)
  // MediaTile wants a string, so a missing image becomes an empty one. The counter compares
  // balanceOf as a number: a missing or zero balance draws no counter, while "3" draws a 3.
  const { address, name, image = '', balanceOf, updated } = collection
  // The menu offers the opposite of the present state.
  const item = isBlacklisted
    ? { title: LL.SHOW_COLLECTION(), subtitle: LL.SHOW_COLLECTION_SUBTITLE() }
    : { title: LL.HIDE_COLLECTION(), subtitle: LL.HIDE_COLLECTION_SUBTITLE() }
  return (
    <LongPressProvider
      items={[{ ...item, systemIcon: 'circle.slash', destructive: true }]}
      action={onToggleCollection}
    >
      <MediaTile
        testID={`collection-${address}`}
        label={name}
        image={image}
        index={index}
        hiddenText={isBlacklisted ? LL.SHOW_COLLECTION() : undefined}
        onPress={updated ? () => onOpen(address) : undefined}
        bar={
          <>
            <BaseText typographyFont="captionSemiBold" color={COLORS.WHITE} numberOfLines={1} flex={1} pr={8}>
              {name}
            </BaseText>
            {Number(balanceOf) > 0 ? (
              <View style={styles.counter}>
                <BaseText typographyFont="smallCaptionMedium" color={COLORS.DARK_PURPLE}>
                  {balanceOf}
                </BaseText>
              </View>
            ) : null}
          </>
        }
      />
    </LongPressProvider>
  )
})

const styles = StyleSheet.create({
  counter: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.WHITE,
  },
})
