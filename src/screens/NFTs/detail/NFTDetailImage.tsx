/*
 * Draws the card of one NFT: its media in a nearly square frame and, below, a bar with the name
 * and the token id. For a hidden collection a blur lies over the media and the bar gets an eye
 * button that flips isRevealed, which takes the blur away or puts it back. The choice is kept in
 * this component alone, so a newly opened card starts covered.
 */
import { memo, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NFTMedia } from '@/components/NFT/NFTMedia'
import { PlatformBlur } from '@/components/PlatformBlur/PlatformBlur'
import { BaseIcon } from '@/design/components/BaseIcon'
import { BaseText } from '@/design/components/BaseText'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { useScreen } from '@/platform/screen'
import type { Nft } from '@/types'

/** The picture with its name. One of a hidden collection stays covered until the user uncovers it. */
export const NFTDetailImage = memo(function NFTDetailImage({
  nft,
  isBlacklisted,
}: {
  nft: Nft
  isBlacklisted: boolean
}) {
  const { LL } = useI18nContext()
  const { colors, isDark } = useTheme()
  const { width } = useScreen()
  // Memoised so that NFTMedia gets the same style object until the screen width changes. On a
  // screen 390 wide the picture is 358 wide and 350 high.
  const picture = useMemo(() => ({ ...styles.corners, width: width - 32, height: width - 40 }), [width])
  // Counts only together with isBlacklisted, which both the blur and the eye button test first. A
  // collection that isn't hidden shows neither, whatever this holds.
  const [isRevealed, setIsRevealed] = useState(false)
  return (
    <View style={styles.card}>
      <View>
        <NFTMedia
          uri={nft.image}
          nftName={nft.name}
          styles={picture}
          isUseLongPress
          isPlayAudio
          useNativeControls
          testID="NFTDetail_media"
        />
        {isBlacklisted && !isRevealed ? (
          <PlatformBlur blurAmount={10} backgroundColor={colors.card} text={LL.SHOW_NFT()} />
        ) : null}
      </View>
      <View style={[styles.bar, { backgroundColor: isDark ? colors.card : COLORS.DARK_PURPLE }]}>
        <View style={styles.texts}>
          <BaseText typographyFont="subSubTitleSemiBold" color={COLORS.WHITE} numberOfLines={1}>
            {nft.name}
          </BaseText>
          <BaseText typographyFont="body" color={COLORS.WHITE} numberOfLines={1}>
            # {nft.tokenId}
          </BaseText>
        </View>
        {isBlacklisted ? (
          <BaseIcon
            name={isRevealed ? 'icon-eye-off' : 'icon-eye'}
            size={32}
            color={COLORS.WHITE}
            aria-label={isRevealed ? LL.HIDE_NFT() : LL.SHOW_NFT()}
            action={() => setIsRevealed(!isRevealed)}
            testID="NFTDetail_reveal"
          />
        ) : null}
      </View>
    </View>
  )
})

/**
 * The card clips its children, which is how the bar gets rounded lower corners without a radius of
 * its own.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 16, overflow: 'hidden' },
  corners: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  texts: { flex: 1 },
})
