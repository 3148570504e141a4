/*
 * Lists the collections that the user has hidden, straight from the store, as a grid of tiles
 * under a short explanation. Since the list is a selector's result, a collection that is shown
 * again leaves the grid without any reload. A tap on a tile opens the collection's details.
 */
import { StyleSheet, View } from 'react-native'
import { useOpenInTab } from '@/components/hooks/useOpenInTab'
import { Layout } from '@/components/Layout/Layout'
import { Routes } from '@/constants/routes'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectBlackListedCollections } from '@/store/selectors/nftSelectors'
import { NFTCollectionView } from './tiles/NFTCollectionView'

/** Collections that the user has hidden: a long press brings one back. */
export function BlackListedCollectionsScreen() {
  const { LL } = useI18nContext()
  // Nothing is fetched here and there is no loading state: an empty list means that nothing is
  // hidden, and the text for that case appears above an empty grid.
  const collections = useAppSelector(selectBlackListedCollections)
  const openInTab = useOpenInTab()
  // Names the NFTStack tab along with the route, so the details open there even if this screen was
  // reached from another tab.
  const open = (collectionAddress: string) =>
    openInTab('NFTStack', Routes.NFT_COLLECTION_DETAILS, { collectionAddress })
  return (
    <Layout
      safeAreaTestID="Blacklisted_Collections_Screen"
      body={
        <BaseView gap={8}>
          <BaseText typographyFont="buttonPrimary" role="heading">
            {LL.MANAGE_NFTS()}
          </BaseText>
          <BaseText typographyFont="body">{LL.RESTORE_NFTS()}</BaseText>
          <BaseText typographyFont="subTitleSemiBold" role="heading" pt={24} pb={8}>
            {LL.COLLECTIONS()}
          </BaseText>
          {collections.length === 0 ? (
            <BaseText typographyFont="captionRegular" align="center">
              {LL.NO_HIDDEN_COLLECTIONS({ name: LL.COLLECTIONS() })}
            </BaseText>
          ) : null}
          <View style={styles.grid}>
            {collections.map((collection, index) => (
              <NFTCollectionView
                key={collection.address}
                collection={collection}
                index={index}
                onOpen={open}
              />
            ))}
          </View>
        </BaseView>
      }
    />
  )
}

/**
 * Tiles fill a row from both edges and wrap to the next. The gap of 16 lies between rows; the
 * space between columns is what the tiles leave over.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16 },
})
