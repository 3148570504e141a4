/*
 * Draws a rounded, card-coloured box that can be pressed. The outer view sets width and flex and
 * clips to the corners; the touchable inside carries padding, background and the arrangement of
 * the children. Without an `action` it has no button role and doesn't fade under the finger, so it
 * looks like a plain card.
 */
import {
  type DimensionValue,
  type StyleProp,
  TouchableOpacity,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native'
import type { HapticsLevel } from '@/design/HapticsService'
import { usePress } from '@/design/hooks/usePress'
import { useTheme } from '@/design/theme/useTheme'
import { BaseView } from './BaseView'
import { mergeStyles } from './mergeStyles'

export type BaseTouchableBoxProps = TouchableOpacityProps &
  Pick<ViewStyle, 'flexDirection' | 'justifyContent' | 'alignItems' | 'flex'> & {
    action?: () => void
    haptics?: HapticsLevel
    /**
     * Set to false, a disabled box keeps its full opacity.
     */
    showOpacityWhenDisabled?: boolean
    opacity?: number
    bg?: string
    px?: number
    py?: number
    /** Any width value, not a percentage input. */
    w?: DimensionValue
    containerStyle?: StyleProp<ViewStyle>
    innerContainerStyle?: StyleProp<ViewStyle>
  }

/**
 * A disabled box without `opacity` is drawn at 0.5, while one with `opacity` 0.8 stays at 0.8,
 * disabled or not. Inner styling belongs in `innerContainerStyle`, which is merged with the
 * defaults; a `style` passed along in `rest` would replace the merged result as a whole.
 */
export function BaseTouchableBox({
  action,
  haptics,
  disabled,
  showOpacityWhenDisabled = true,
  opacity,
  flexDirection = 'row',
  justifyContent = 'flex-start',
  alignItems = 'center',
  bg,
  px = 16,
  py = 12,
  w = '100%',
  flex,
  containerStyle,
  innerContainerStyle,
  ...rest
}: BaseTouchableBoxProps) {
  const { colors } = useTheme()
  const press = usePress(action, haptics)
  return (
    <BaseView flex={flex} borderRadius={16} overflow="hidden" style={[{ width: w }, containerStyle]}>
      <TouchableOpacity
        role={action ? 'button' : undefined}
        activeOpacity={action ? 0.3 : 1}
        disabled={disabled ?? false}
        onPress={press}
        style={mergeStyles(
          {
            flexDirection,
            justifyContent,
            alignItems,
            backgroundColor: bg ?? colors.card,
            paddingHorizontal: px,
            paddingVertical: py,
            opacity: opacity || (disabled && showOpacityWhenDisabled ? 0.5 : 1),
            borderRadius: 16,
            overflow: 'hidden',
          },
          innerContainerStyle,
        )}
        {...rest}
      />
    </BaseView>
  )
}
