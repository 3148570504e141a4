/*
 * Shows one NFT as a tile with its token id along the bottom, and opens its details on a tap. Two
 * selectors look at the store for this one NFT: whether its collection is hidden, which covers the
 * picture, and whether it is pending, which adds a badge in the corner. Both can show at once, and
 * neither keeps the tile from opening.
 */
import { useNavigation } from '@react-navigation/native'
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Routes } from '@/constants/routes'
import { BaseText } from '@/design/components/BaseText'
import { COLORS } from '@/design/theme/palette'
import { useI18nContext } from '@/i18n'
import { useAppSelector } from '@/store/hooks'
import { isBlacklistedCollection, selectIsNftPending } from '@/store/selectors/nftSelectors'
import type { Nft } from '@/types'
import { MediaTile } from './MediaTile'

export const NFTView = memo(function NFTView({ nft, index }: { nft: Nft; index: number }) {
  const { address, tokenId, image, name } = nft
  const { LL } = useI18nContext()
  const navigation = useNavigation()
  // Hiding works by collection, so the address is enough here, and all tiles of one collection are
  // covered together.
  const isHidden = useAppSelector(state => isBlacklistedCollection(state, address))
  // Pending is looked up by address and token id together, as a token id is unique only within its
  // collection.
  const isPending = useAppSelector(state => selectIsNftPending(state, address, tokenId))
  const open = () =>
    navigation.navigate(Routes.NFT_DETAILS, { collectionAddress: address, nftTokenId: tokenId })
  return (
    <MediaTile
      testID={`nft-${tokenId}`}
      label={`${name} #${tokenId}`}
      image={image}
      index={index}
      hiddenText={isHidden ? LL.SHOW_NFT() : undefined}
      onPress={open}
      badge={
        isPending ? (
          <View style={styles.pending}>
            <BaseText typographyFont="smallCaptionSemiBold" color={COLORS.WHITE}>
              {LL.ACTIVITIES_STATUS_pending()}
            </BaseText>
          </View>
        ) : null
      }
      bar={
        <BaseText typographyFont="captionSemiBold" color={COLORS.WHITE} numberOfLines={1} flexShrink={1}>
          #{tokenId}
        </BaseText>
      }
    />
  )
})

const styles = StyleSheet.create({
  pending: {
    position: 'absolute',
    top: 8,
    left: 8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: COLORS.DARK_ORANGE_ALERT,
  },
})
