/*
 * Draws what stands at one end of a text field, in one of two ways. A glyph name becomes a
 * pressable icon in the theme's text colour, while a ready-made element is placed unchanged in a
 * view as tall as the row. `size`, `testID`, `label` and `onPress` count for the glyph alone, and
 * `isBoxed` for the element alone.
 */
import type { ReactElement } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { BaseIcon } from './BaseIcon'
import type { IconName } from './Icon'

export type Adornment = IconName | ReactElement

type Props = {
  side: 'left' | 'right'
  icon: Adornment
  /** An element sits in a box set apart from the text; a named icon never does. */
  isBoxed: boolean
  size: number
  disabled: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
  label?: string
  onPress?: () => void
}

const innerPadding = {
  left: { paddingRight: 12, paddingLeft: 16 },
  right: { paddingHorizontal: 12 },
}

export function TextInputAdornment({
  side,
  icon,
  isBoxed,
  size,
  disabled,
  style,
  testID,
  label,
  onPress,
}: Props) {
  const { colors, isDark } = useTheme()
  // The caller's `style` is placed after these in both branches, so it can replace the padding.
  const inner: StyleProp<ViewStyle> = [{ justifyContent: 'center' }, innerPadding[side]]

  // Glyph names are the only strings an `Adornment` can be, so this check also narrows `icon` to
  // an element for the code below.
  if (typeof icon === 'string') {
    return (
      <BaseIcon
        name={icon}
        size={size}
        color={colors.text}
        testID={testID}
        haptics="Light"
        action={onPress}
        style={[inner, style]}
        {...(label && { 'aria-label': label })}
      />
    )
  }
  // On the left the box merely limits the width. On the right it also gets a fill and a dividing
  // line, and rounds its outer corners to fit within the field's border.
  const box: ViewStyle =
    side === 'left'
      ? { maxWidth: 150 }
      : {
          maxWidth: 150,
          backgroundColor: isDark ? colors.card : COLORS.GREY_50,
          borderLeftWidth: 1,
          borderLeftColor: colors.cardBorder,
          borderTopRightRadius: 7,
          borderBottomRightRadius: 7,
        }
  // The field's row centres its children, so without `stretch` the fill and the dividing line
  // would be only as tall as the element. The disabled colour comes last and covers the box's own
  // fill.
  return (
    <View
      style={[
        { alignSelf: 'stretch' },
        isBoxed && box,
        disabled && { backgroundColor: colors.disabledInput },
      ]}
    >
      <View style={[inner, { flex: 1 }, style]}>{icon}</View>
    </View>
  )
}
