/*
 * Frames `PictureOrFallback`, giving it a number as `source` and an object as its `uri`.
 */
import { View } from 'react-native'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { PictureOrFallback } from './PictureOrFallback'

/** A picture in a circle. */
export function DAppIcon({ imageSource }: { imageSource: number | { uri: string } }) {
  const { colors } = useTheme()
  // Half of 41 is 20.5, so a radius of 21 rounds fully. The border leaves 39 inside, and
  // `overflow` trims the picture of 40.
  return (
    <View
      style={{
        width: 41,
        height: 41,
        borderRadius: 21,
        borderWidth: 1,
        borderColor: colors.text,
        backgroundColor: COLORS.WHITE,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
      }}
    >
      <PictureOrFallback
        {...(typeof imageSource === 'number' ? { source: imageSource } : imageSource)}
        size={40}
      />
    </View>
  )
}
