/*
 * Shows the selected account's NFT collections as an endless grid, with sheets for switching the
 * account and for the QR code to receive with. useFetchCollections supplies the collections page
 * by page, and its flags choose between the error view, the loader and the grid. Reaching the end
 * of the grid fetches more, and a tap on a tile opens the collection.
 */
import { useNavigation, useScrollToTop } from '@react-navigation/native'
import type { FlashListRef } from '@shopify/flash-list'
import { useCallback, useRef } from 'react'
import { View } from 'react-native'
import { Layout } from '@/components/Layout/Layout'
import { SwitchAccountBottomSheet } from '@/components/Pickers/SwitchAccountBottomSheet'
import { QRCodeBottomSheet } from '@/components/QRCode/QRCodeBottomSheet'
import { Routes } from '@/constants/routes'
import { useBottomSheetModal } from '@/design/hooks/useBottomSheetModal'
import { useAppSelector } from '@/store/hooks'
import { selectSelectedAccount } from '@/store/selectors/accountSelectors'
import type { NftCollection } from '@/types'
import { useFetchCollections } from './hooks/useFetchCollections'
import { ImportNFTView } from './ImportNFTView'
import { NetworkErrorView } from './NetworkErrorView'
import { NftLoader } from './NftLoader'
import { NftScreenHeader } from './NftScreenHeader'
import { ListFooterView } from './tiles/ListFooterView'
import { NFTCollectionView } from './tiles/NFTCollectionView'
import { TileGrid } from './tiles/TileGrid'

/**
 * Outside the component, so the grid gets the same function on each render. The address identifies
 * a collection, while its index would shift as the list changes.
 */
const keyOf = ({ address }: NftCollection) => address

/** The selected account's collections. */
export function NFTScreen() {
  const navigation = useNavigation()
  const selectedAccount = useAppSelector(selectSelectedAccount)
  // Only this sheet needs onClose here, as SwitchAccountBottomSheet closes itself through it. The
  // QR code's sheet is just opened.
  const { ref: accountSheet, onOpen: openAccounts, onClose: closeAccounts } = useBottomSheetModal()
  const { ref: qrSheet, onOpen: openQRCode } = useBottomSheetModal()
  const list = useRef<FlashListRef<NftCollection>>(null)
  // A press on the tab that is already open scrolls the grid to its top. While the loader or the
  // error view is up the ref holds no list, and nothing scrolls.
  useScrollToTop(list)

  const { collections, isLoaded, isLoading, error, hasNext, fetchMoreCollections, reload } =
    useFetchCollections()
  // Kept between renders, so the tiles don't get a new onOpen each time a page arrives.
  const open = useCallback(
    (collectionAddress: string) => navigation.navigate(Routes.NFT_COLLECTION_DETAILS, { collectionAddress }),
    [navigation],
  )
  const isEmpty = collections.length === 0
  // An empty list isn't final while more can follow. Loaded with 0 collections and hasNext true
  // still waits; with hasNext false it shows the button for receiving. One collection is enough to
  // end the waiting, even if a page is still loading.
  const isWaiting = isEmpty && (!isLoaded || hasNext)
  // An error takes the place of the grid only when there is nothing to show. Collections that are
  // already there stay on view if a later page fails, and the loader of the footer is left for
  // such later pages.
  return (
    <>
      <Layout
        noBackButton
        fixedHeader={<NftScreenHeader openSelectAccountBottomSheet={openAccounts} />}
        fixedBody={
          <View style={{ flex: 1 }}>
            {isEmpty && error ? (
              <NetworkErrorView onRetry={reload} />
            ) : (
              <NftLoader isLoading={isWaiting}>
                {isWaiting ? null : (
                  <TileGrid
                    // Another account's list begins at its top.
                    key={selectedAccount.address}
                    ref={list}
                    testID="NFTScreen_collections"
                    data={collections}
                    keyOf={keyOf}
                    renderTile={(collection, index) => (
                      <NFTCollectionView collection={collection} index={index} onOpen={open} />
                    )}
                    onEndReached={fetchMoreCollections}
                    header={isEmpty ? <ImportNFTView onImportPress={openQRCode} /> : undefined}
                    footer={
                      <ListFooterView
                        isLoading={isLoading && !isEmpty}
                        hasNext={hasNext}
                        count={collections.length}
                        onGoToBlackListed={() => navigation.navigate(Routes.BLACKLISTED_COLLECTIONS)}
                      />
                    }
                  />
                )}
              </NftLoader>
            )}
          </View>
        }
      />
      <SwitchAccountBottomSheet ref={accountSheet} onClose={closeAccounts} />
      <QRCodeBottomSheet ref={qrSheet} />
    </>
  )
}
