/*
 * Draws one choice of a radio list as a bordered row with a label and a radio glyph. The row keeps
 * no state: `isSelected` and `disabled` come from the caller and decide the colours, the border,
 * the glyph and what a screen reader is told. A press hands the row's `id` back through `onPress`,
 * and the caller answers by passing a new `isSelected`.
 */
import {
  type StyleProp,
  type TextProps,
  type TextStyle,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native'
import type { Colors } from '@/design/theme/colors'
import { useTheme } from '@/design/theme/useTheme'
import { BaseIcon } from './BaseIcon'
import { BaseText } from './BaseText'
import { BaseView } from './BaseView'
import { SheetTouchable } from './sheetTouchable'

export type BaseRadioButtonProps = Pick<TextProps, 'numberOfLines' | 'ellipsizeMode'> & {
  id: string
  label: string
  isSelected?: boolean
  disabled?: boolean
  testID?: string
  /** The row sits in a sheet, and its press cooperates with the sheet's gestures. */
  isBottomSheet?: boolean
  /**
   * Gets the row's own `id`, so one handler can serve a whole list.
   */
  onPress: (id: string) => void
  rootStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  labelContainerStyle?: StyleProp<ViewStyle>
}

/**
 * `disabled` is tested first, so a row that is both selected and disabled takes
 * `disabledTextColor`. The label and the glyph share the result.
 */
function radioTextColor(selected: boolean, disabled: boolean, { radioButton }: Colors) {
  if (disabled) return radioButton.disabledTextColor
  return selected ? radioButton.activeTextColor : radioButton.textColor
}

/**
 * The order of the styles matters: `rootStyle` can restyle an enabled row, but the disabled
 * colours come after it and win over its background and border colour. Border width isn't among
 * them, so a selected row that is disabled keeps its width of 2, drawn in the plain `borderColor`.
 */
export function BaseRadioButton({
  id,
  label,
  isSelected = false,
  disabled = false,
  testID,
  isBottomSheet,
  onPress,
  rootStyle,
  contentStyle,
  labelStyle,
  labelContainerStyle,
  numberOfLines,
  ellipsizeMode,
}: BaseRadioButtonProps) {
  const { colors } = useTheme()
  const { radioButton } = colors
  const color = radioTextColor(isSelected, disabled, colors)
  // Both touchables take the same props below, so the choice changes how the press is handled and
  // not how the row looks.
  const Touchable = isBottomSheet ? SheetTouchable : TouchableOpacity
  return (
    <Touchable
      role="radio"
      aria-checked={isSelected}
      aria-label={label}
      accessibilityRole="radio"
      accessibilityLabel={label}
      accessibilityState={{ checked: isSelected, disabled }}
      accessibilityValue={{ text: isSelected ? 'selected' : 'not selected' }}
      testID={testID}
      disabled={disabled}
      onPress={() => onPress(id)}
      style={[
        {
          paddingVertical: 14,
          paddingHorizontal: 16,
          borderWidth: isSelected ? 2 : 1,
          borderRadius: 8,
          backgroundColor: radioButton.backgroudColor,
          borderColor: isSelected ? radioButton.activeBorderColor : radioButton.borderColor,
        },
        rootStyle,
        disabled && {
          backgroundColor: radioButton.disabledBackgroudColor,
          borderColor: radioButton.borderColor,
        },
      ]}
    >
      <BaseView flexDirection="row" justifyContent="space-between" style={contentStyle}>
        <BaseText
          typographyFont="bodyMedium"
          lineHeight={20}
          color={color}
          flexShrink={1}
          style={labelStyle}
          containerStyle={labelContainerStyle}
          numberOfLines={numberOfLines}
          ellipsizeMode={ellipsizeMode}
        >
          {label}
        </BaseText>
        <BaseIcon
          name={isSelected ? 'icon-radio-selected' : 'icon-radio-default'}
          size={16}
          iconPadding={0}
          color={color}
        />
      </BaseView>
    </Touchable>
  )
}
