/*
 * Draws a pad of digits with a delete key, sized to the height of the screen. It keeps no digits:
 * each press goes straight to one of two callbacks, and the caller holds the entry and its length
 * limit.
 */
import { Pressable, StyleSheet, View } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { Icon } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { useScreen } from '@/platform/screen'
import { padLayout } from './padLayout'

/**
 * Digits are passed as strings, so a leading 0 survives when the caller joins them.
 */
type Props = { onDigitPress: (digit: string) => void; onDigitDelete: () => void }

const BLANK = 'blank'
const DELETE = 'delete'
/**
 * Read in rows of three. The blank fills the cell left of 0, so that 0 stands under 8 and delete
 * under 9; without it both would move one place.
 */
const keys = ['1', '2', '3', '4', '5', '6', '7', '8', '9', BLANK, '0', DELETE]
const GLYPH_SIZE = 22

/** The digits of a PIN. Whoever holds it plays the haptics. */
export function NumPad({ onDigitPress, onDigitDelete }: Props) {
  const { colors } = useTheme()
  // A height of 667 falls into the layout from 660, which gives keys of 80 and gaps of 16. Each
  // cell then has a margin of 8 above and below, and a radius of 40 makes the key round.
  const { keySize, between } = padLayout(useScreen().height)
  const size = { width: keySize, height: keySize, borderRadius: keySize / 2 }
  return (
    <View style={styles.pad}>
      {keys.map(key => (
        <View key={key} style={[styles.cell, { marginVertical: between / 2 }]}>
          {key === BLANK ? null : (
            <Pressable
              role="button"
              aria-label={key === DELETE ? 'Delete' : key}
              onPress={() => (key === DELETE ? onDigitDelete() : onDigitPress(key))}
              style={({ pressed }) => [styles.key, size, { opacity: pressed ? 0.5 : 1 }]}
            >
              {key === DELETE ? (
                <Icon name="icon-delete" size={GLYPH_SIZE} color={colors.text} />
              ) : (
                <BaseText typographyFont="biggerTitleMedium" color={colors.numberPad}>
                  {key}
                </BaseText>
              )}
            </Pressable>
          )}
        </View>
      ))}
    </View>
  )
}

/**
 * Three cells of 30% fill 90% of a row and a fourth does not fit, so the wrap alone makes the
 * rows. Another cell width can break the order of the keys.
 */
const styles = StyleSheet.create({
  pad: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', width: '100%' },
  cell: {
    width: '30%',
    paddingHorizontal: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
  key: { alignItems: 'center', justifyContent: 'center' },
})
