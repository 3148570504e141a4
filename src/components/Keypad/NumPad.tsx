import { Pressable, StyleSheet, View } from 'react-native'
import { BaseText } from '@/design/components/BaseText'
import { Icon } from '@/design/components/Icon'
import { useTheme } from '@/design/theme/useTheme'
import { isLowScreen } from '@/platform/screen'

type Props = { onDigitPress: (digit: string) => void; onDigitDelete: () => void }

const BLANK = 'blank'
const DELETE = 'delete'
const keys = ['1', '2', '3', '4', '5', '6', '7', '8', '9', BLANK, '0', DELETE]
const GLYPH_SIZE = 22
const KEY_SIZE = isLowScreen ? 64 : 80

/** The digits of a PIN. Whoever holds it plays the haptics. */
export function NumPad({ onDigitPress, onDigitDelete }: Props) {
  const { colors } = useTheme()
  return (
    <View style={styles.pad}>
      {keys.map(key => (
        <View key={key} style={styles.cell}>
          {key === BLANK ? null : (
            <Pressable
              role="button"
              aria-label={key === DELETE ? 'Delete' : key}
              onPress={() => (key === DELETE ? onDigitDelete() : onDigitPress(key))}
              style={({ pressed }) => [styles.key, { opacity: pressed ? 0.5 : 1 }]}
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

const styles = StyleSheet.create({
  pad: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', width: '100%' },
  cell: {
    width: '30%',
    paddingHorizontal: 16,
    marginVertical: isLowScreen ? 4 : 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  key: {
    width: KEY_SIZE,
    height: KEY_SIZE,
    borderRadius: KEY_SIZE / 2,
    padding: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
