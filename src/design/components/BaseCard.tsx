/*
 * Draws a bordered card that takes the full width and lays its children out in a row. With onPress
 * the content is wrapped in a touchable that acts as a button; without it the same content stands
 * directly in the card. containerStyle and the remaining view props go to the outer box.
 */
import { memo, type ReactNode } from 'react'
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native'
import { COLORS } from '@/design/theme/palette'
import { useThemedStyles } from '@/design/theme/useThemedStyles'
import { BaseView, type BaseViewProps } from './BaseView'

export type BaseCardProps = Omit<BaseViewProps, 'style'> & {
  children?: ReactNode
  /** Of the content box, as is `testID`. */
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
  /**
   * Shown by a thicker border; a screen reader is told of it only when there is an onPress.
   */
  selected?: boolean
  onPress?: () => void
  /**
   * Holds the opacity at 1 during a press instead of letting it drop to 0.2.
   */
  disableOpacityOnPressing?: boolean
}

export const BaseCard = memo(function BaseCard({
  children,
  testID,
  style,
  containerStyle,
  selected = false,
  onPress,
  disableOpacityOnPressing = false,
  ...rest
}: BaseCardProps) {
  const { styles } = useThemedStyles(({ colors, isDark }) =>
    StyleSheet.create({
      card: {
        width: '100%',
        backgroundColor: colors.card,
        borderRadius: 12,
        borderWidth: 1,
        borderColor: colors.transparent,
      },
      selected: { borderWidth: 2, borderColor: isDark ? COLORS.WHITE : colors.primary },
      touchable: { borderRadius: 8, overflow: 'hidden' },
      content: { flexDirection: 'row', padding: 12 },
    }),
  )
  const content = (
    <View testID={testID} style={[styles.content, style]}>
      {children}
    </View>
  )
  // The order of the styles matters: selected must follow card to replace its border, and
  // containerStyle comes last so that the caller can override both.
  return (
    <BaseView style={[styles.card, selected && styles.selected, containerStyle]} {...rest}>
      {onPress ? (
        <TouchableOpacity
          role="button"
          aria-selected={selected}
          activeOpacity={disableOpacityOnPressing ? 1 : 0.2}
          onPress={onPress}
          style={styles.touchable}
        >
          {content}
        </TouchableOpacity>
      ) : (
        content
      )}
    </BaseView>
  )
})
