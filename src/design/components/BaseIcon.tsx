/*
 * Draws a glyph in a box, as a plain view or, when an action is given, as a button with a spoken
 * name, haptics and a hit area reckoned from its size. Both forms share the box style and the
 * glyph. The default colour depends on the theme and, in the dark one, on whether there is a
 * background.
 */
import { memo, type Ref } from 'react'
import {
  type AccessibilityProps,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native'
import type { HapticsLevel } from '@/design/HapticsService'
import { usePress } from '@/design/hooks/usePress'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'
import { Icon, type IconName } from './Icon'
import { mergeStyles } from './mergeStyles'
import { touchMargin } from './press'
import type { SpacingProps } from './spacing'
import { spokenName } from './spokenName'

export type BaseIconProps = AccessibilityProps &
  Pick<ViewProps, 'testID' | 'id' | 'onLayout' | 'pointerEvents'> &
  Pick<SpacingProps, 'p' | 'px' | 'py' | 'm' | 'mx' | 'my'> & {
    name: IconName
    size?: number
    color?: string
    /**
     * Padding on the glyph itself, inside the box.
     */
    iconPadding?: number
    action?: () => void
    haptics?: HapticsLevel
    disabled?: boolean
    bg?: string
    borderRadius?: number
    style?: StyleProp<ViewStyle>
    ref?: Ref<View>
  }

const DEFAULT_SIZE = 22

export const BaseIcon = memo(function BaseIcon({
  name,
  size,
  color,
  iconPadding = 0,
  testID,
  action,
  haptics,
  disabled = false,
  bg,
  borderRadius,
  p,
  px,
  py,
  m,
  mx,
  my,
  style,
  ref,
  ...rest
}: BaseIconProps) {
  const { colors, isDark } = useTheme()
  const { LL } = useI18nContext()
  // Called with or without an action, since hooks can't be conditional.
  const press = usePress(action, haptics)
  const background = bg ? 5 : 0
  // A radius that is missing or 0 becomes size + 5, so 29 for a size of 24, or 50 when no size is
  // given.
  const box: ViewStyle = {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: bg,
    borderRadius: borderRadius || (size ? size + 5 : 50),
    opacity: disabled ? 0.5 : 1,
  }
  // The dark theme's default is made for bright grounds; on the page itself nobody would see it.
  const hasGround = Boolean(bg ?? StyleSheet.flatten(style)?.backgroundColor)
  const darkColor = hasGround ? colors.tertiary : colors.text
  const defaultColor = isDark ? darkColor : colors.primary
  // The testID itself stays on the glyph: for "close" the box gets "close-wrapper", and without a
  // testID both stay unset.
  const wrapperID = testID && `${testID}-wrapper`
  const glyph = (
    <Icon
      name={name}
      size={size ?? DEFAULT_SIZE}
      color={color ?? defaultColor}
      testID={testID}
      style={{ padding: iconPadding }}
    />
  )

  if (!action) {
    return (
      <View
        ref={ref}
        testID={wrapperID}
        style={mergeStyles({ ...box, padding: background }, style)}
        {...rest}
      >
        {glyph}
      </View>
    )
  }
  // Left out or 0, p gives way to the 5 that bg brings. The hit area is reckoned with it: 22 + 2 *
  // (5 + 0) = 32 for an icon of default size on a bg.
  const padding = p || background
  // rest is applied after the props set here, so a caller's aria-label replaces the name derived
  // from the glyph.
  return (
    <TouchableOpacity
      ref={ref}
      role="button"
      aria-label={spokenName(name, LL)}
      testID={wrapperID}
      disabled={disabled}
      hitSlop={touchMargin((size ?? DEFAULT_SIZE) + 2 * (padding + iconPadding))}
      onPress={press}
      style={mergeStyles(
        {
          ...box,
          margin: m,
          marginHorizontal: mx,
          marginVertical: my,
          padding,
          paddingHorizontal: px,
          paddingVertical: py,
        },
        style,
      )}
      {...rest}
    >
      {glyph}
    </TouchableOpacity>
  )
})
