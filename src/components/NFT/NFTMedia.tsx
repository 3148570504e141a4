import { lazy, memo, Suspense, useEffect, useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { useResolvedMedia } from '@/chain/nfts/useNFTMedia'
import { BaseSkeleton } from '@/design/components/BaseSkeleton'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { NFTMediaType } from '@/types'
import { MediaUtils } from '@/utils/MediaUtils'
import { LongPressProvider } from '../SwipeableRow/LongPressProvider'
import { NFTImage } from './NFTImage'
import { useSaveMediaToPhotos } from './useSaveMediaToPhotos'

type Size = Pick<ViewStyle, 'borderRadius' | 'borderTopLeftRadius' | 'borderTopRightRadius'> & {
  width: number
  height: number
}

export type NFTMediaProps = {
  /** Any address that an NFT can give; empty when it has none. */
  uri: string
  /** What a saved file is called. */
  nftName?: string
  styles: Size
  /** Offers to save the media. */
  isUseLongPress?: boolean
  isPlayAudio?: boolean
  useNativeControls?: boolean
  testID?: string
}

/** The player is large, and few NFTs need it. */
const NFTVideo = lazy(async () => ({ default: (await import('./NFTVideo')).NFTVideo }))

/** A picture that has told nothing by now may never do. */
const LONGEST_LOADING = 5000

const Media = memo(function Media({
  uri,
  nftName,
  styles,
  isUseLongPress = false,
  isPlayAudio,
  useNativeControls,
  testID,
}: NFTMediaProps) {
  const { colors } = useTheme()
  const media = useResolvedMedia(MediaUtils.isDefaultImage(uri) ? '' : uri)
  const [isLoading, setIsLoading] = useState(uri !== '')
  const endLoading = () => setIsLoading(false)
  useEffect(() => {
    if (!isLoading) return
    const timer = setTimeout(() => setIsLoading(false), LONGEST_LOADING)
    return () => clearTimeout(timer)
  }, [isLoading])

  const { LongPressItems, onLongPressImage, progress } = useSaveMediaToPhotos(media, nftName)
  const isVideo = media?.mediaType === NFTMediaType.VIDEO
  const drawn = isVideo ? (
    <Suspense fallback={<View style={styles} />}>
      <NFTVideo
        uri={media.image}
        style={styles}
        isPlayAudio={isPlayAudio}
        useNativeControls={useNativeControls}
      />
    </Suspense>
  ) : (
    <NFTImage
      // A picture that failed says nothing of the next.
      key={media?.image}
      uri={media?.image ?? ''}
      style={[styles, { opacity: isLoading ? 0 : 1 }]}
      // The picture that stands in for one still to come is no end of loading.
      onLoadEnd={media && endLoading}
      onError={endLoading}
    />
  )
  return (
    <View testID={testID} style={{ width: styles.width, height: styles.height }}>
      {isUseLongPress ? (
        <LongPressProvider items={LongPressItems} action={onLongPressImage}>
          {drawn}
        </LongPressProvider>
      ) : (
        drawn
      )}
      {isLoading && !isVideo ? (
        <View style={fixed.cover} pointerEvents="none">
          <BaseSkeleton layout={[{ ...styles, opacity: 0.5 }]} />
        </View>
      ) : null}
      {progress > 0 ? (
        <View style={[fixed.cover, fixed.dimmed]}>
          <View
            role="progressbar"
            aria-valuenow={Math.round(progress * 100)}
            style={[fixed.track, { backgroundColor: colors.card }]}
          >
            <View
              style={{ width: `${progress * 100}%`, height: '100%', backgroundColor: colors.secondary }}
            />
          </View>
        </View>
      ) : null}
    </View>
  )
})

/** A picture or film of an NFT. Lists reuse their rows, so each address starts anew. */
export const NFTMedia = (props: NFTMediaProps) => <Media key={props.uri} {...props} />

const fixed = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  dimmed: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.BLACK_TRANSPARENT },
  track: { width: 200, height: 6, borderRadius: 3, overflow: 'hidden' },
})
