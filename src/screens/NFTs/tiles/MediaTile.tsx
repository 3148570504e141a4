import type { ReactNode } from 'react'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { NFTMedia } from '@/components/NFT/NFTMedia'
import { PlatformBlur } from '@/components/PlatformBlur/PlatformBlur'
import { runThenHaptics } from '@/design/components/press'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { isIOS } from '@/platform/os'
import { useTileSize } from './useTileSize'

const BAR_HEIGHT = 34

type Props = {
  image: string
  /** Place in a grid of two columns: each tile keeps to its own edge of the screen. */
  index: number
  /** Covers the picture, with a text that says what would bring it back. */
  hiddenText?: string
  /** Along the bottom of the picture. */
  bar: ReactNode
  badge?: ReactNode
  label: string
  onPress?: () => void
  testID: string
}

/** A picture in a grid of NFTs or collections. */
export function MediaTile({ image, index, hiddenText, bar, badge, label, onPress, testID }: Props) {
  const { colors } = useTheme()
  const size = useTileSize()
  return (
    <TouchableOpacity
      role="button"
      aria-label={label}
      aria-disabled={!onPress}
      activeOpacity={isIOS() ? 0.6 : 1}
      onPress={() => runThenHaptics(onPress, isIOS() && onPress ? 'Light' : undefined)}
      // A press that lasts is for the menu around the tile, and must not open it too.
      onLongPress={() => {}}
      style={[styles.tile, size, { alignSelf: index % 2 === 0 ? 'flex-start' : 'flex-end' }]}
      testID={testID}
    >
      <NFTMedia uri={image} styles={size} />
      {hiddenText === undefined ? null : (
        <PlatformBlur blurAmount={10} backgroundColor={colors.card} text={hiddenText} paddingBottom={22} />
      )}
      {badge}
      <View style={styles.bar}>{bar}</View>
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  tile: { overflow: 'hidden' },
  bar: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: BAR_HEIGHT,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: COLORS.DARK_PURPLE_RBGA,
  },
})
