/*
 * Shows the tiles of one collection, whose address comes from the route. useFindHeld searches for
 * the collection when the store lacks it, and useNFTWithMetadata loads its pages and completes the
 * records; both dispatch, and the screen draws what the selectors then give. A load error takes up
 * the body only while there are no tiles.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { View } from 'react-native'
import { Layout } from '@/components/Layout/Layout'
import type { Routes } from '@/constants/routes'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { selectHeldCollection } from '@/store/selectors/nftSelectors'
import type { Nft } from '@/types'
import { useFindHeld } from '../hooks/useFindHeld'
import { useNFTWithMetadata } from '../hooks/useNFTWithMetadata'
import { useResetNFTStack } from '../hooks/useResetNFTStack'
import { NetworkErrorView } from '../NetworkErrorView'
import { NftLoader } from '../NftLoader'
import type { NftRouteParams } from '../routeParams'
import { ListFooterView } from '../tiles/ListFooterView'
import { NFTView } from '../tiles/NFTView'
import { TileGrid } from '../tiles/TileGrid'
import { HeaderComponent } from './HeaderComponent'

/**
 * Both functions stand outside the component so that the grid gets the same ones on each render.
 */
const keyOf = ({ id }: Nft) => id
const renderNft = (nft: Nft, index: number) => <NFTView nft={nft} index={index} />

/** The selected account's NFTs of one collection, hidden or not. */
export function NFTCollectionDetailScreen() {
  const { collectionAddress } =
    useRoute<RouteProp<NftRouteParams, typeof Routes.NFT_COLLECTION_DETAILS>>().params
  const { LL } = useI18nContext()
  // The function from useResetNFTStack serves as the way out: it is called when the search ends
  // with nothing held and this screen is still focused.
  const isSought = useFindHeld(useResetNFTStack(), collectionAddress)
  const collection = useAppSelector(state => selectHeldCollection(state, collectionAddress))
  const { nfts, fetchMoreNFTs, isLoading, error, hasNext, reload } = useNFTWithMetadata(collectionAddress)
  // Once there is a tile, neither a load nor an error replaces the grid. With 3 NFTs on view and a
  // failed next page, the 3 stay and the footer carries the loading state.
  const isEmpty = nfts.length === 0
  return (
    <Layout
      safeAreaTestID="NFT_Collection_Detail_Screen"
      title={LL.BD_COLLECTION()}
      fixedBody={
        <View style={{ flex: 1 }}>
          {isEmpty && error ? (
            <NetworkErrorView onRetry={reload} />
          ) : (
            <NftLoader isLoading={isSought || (isEmpty && isLoading)}>
              {isEmpty || !collection ? null : (
                <TileGrid
                  testID="NFTCollectionDetail_nfts"
                  data={nfts}
                  keyOf={keyOf}
                  renderTile={renderNft}
                  onEndReached={fetchMoreNFTs}
                  header={<HeaderComponent collection={collection} />}
                  footer={<ListFooterView isLoading={isLoading} hasNext={hasNext} count={nfts.length} />}
                />
              )}
            </NftLoader>
          )}
        </View>
      }
    />
  )
}
