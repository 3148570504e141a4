/*
 * Draws a card with an NFT's picture beside its collection name and token id. `useNFTInfo`
 * supplies all of it, and while it reports loading a skeleton of the same shape takes the place of
 * the content. Long names and ids are cut to fit the column, and a missing name or picture has a
 * fallback.
 */
import { StyleSheet, View } from 'react-native'
import { useNFTInfo } from '@/chain/nfts/useNFTInfo'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { NFTMedia } from './NFTMedia'

/**
 * Used by both the skeleton and the real picture, so the picture's place keeps its size when
 * loading ends.
 */
const PICTURE = { width: 120, height: 120, borderRadius: 16 }
const LONGEST = 13

/**
 * A text of 13 characters stays whole; one of 14 keeps its first 12 and gets three dots.
 */
const shorten = (text: string) => (text.length > LONGEST ? `${text.slice(0, LONGEST - 1)}...` : text)

/**
 * The percentage is of the text column, not of the card.
 */
const bar = (width: `${number}%`, height: number) => ({ width, height, marginLeft: 16, borderRadius: 4 })

/**
 * Four bars stand for the four lines of text: two labels and their two values.
 */
const skeleton = [
  {
    flexDirection: 'row' as const,
    children: [
      { key: 'picture', ...PICTURE },
      {
        key: 'texts',
        flex: 1,
        justifyContent: 'space-evenly' as const,
        children: [bar('40%', 18), bar('30%', 14), bar('40%', 18), bar('30%', 14)],
      },
    ],
  },
]

export const NFTTransferCardSkeleton = () => <BaseSkeleton layout={skeleton} />

/** One token that moves or has moved: it needn't be the user's. */
export function NFTTransferCard({
  collectionAddress,
  tokenId,
}: {
  collectionAddress: string
  tokenId: string
}) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The token id goes first here, the reverse of the order in the props, and both are strings.
  // Without metadata the picture's address becomes empty, which `NFTMedia` takes as having none.
  const { collectionName, tokenMetadata, isMediaLoading } = useNFTInfo(tokenId, collectionAddress)
  return (
    <BaseView bg={colors.card} borderRadius={16} overflow="hidden" testID="NFTTransferCard">
      {isMediaLoading ? (
        <NFTTransferCardSkeleton />
      ) : (
        <BaseView flexDirection="row">
          <NFTMedia uri={tokenMetadata?.image ?? ''} styles={PICTURE} />
          <BaseView flex={1} px={16} gap={4}>
            <BaseText typographyFont="captionRegular">{LL.COLLECTION_NAME()}</BaseText>
            <BaseText typographyFont="subSubTitleSemiBold">
              {collectionName ? shorten(collectionName) : LL.UNKNOWN_COLLECTION()}
            </BaseText>
            <View style={[styles.line, { backgroundColor: colors.cardDivider }]} />
            <BaseText typographyFont="captionRegular">{LL.TOKEN_ID()}</BaseText>
            <BaseText typographyFont="subSubTitleSemiBold">#{shorten(tokenId)}</BaseText>
          </BaseView>
        </BaseView>
      )}
    </BaseView>
  )
}

const styles = StyleSheet.create({ line: { height: StyleSheet.hairlineWidth, marginVertical: 4 } })
