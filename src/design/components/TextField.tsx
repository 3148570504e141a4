/*
 * Draws a text input in a bordered row, with an optional label above, an adornment at either end
 * and an error message below. The input component is handed in, so one field serves both inside
 * and outside sheets. The field keeps no state: changed text leaves through `setValue`, and the
 * current `value` arrives among the remaining props. Those are spread over the field's own
 * defaults and win over them, whereas the styles are merged after the spread.
 */
import type { ComponentType, Ref } from 'react'
import {
  type Insets,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { defaults } from '@/design/theme/typography'
import { useThemedStyles } from '@/design/theme/useThemedStyles'
import { isAndroid } from '@/platform/os'
import { BaseIcon } from './BaseIcon'
import { BaseText } from './BaseText'
import { BaseView } from './BaseView'
import { placeholderColor } from './placeholderColor'
import { type Adornment, TextInputAdornment } from './TextInputAdornment'

/**
 * Three styles reach three layers: `containerStyle` the outermost view, `inputContainerStyle` the
 * bordered row and `style` the input itself. `hitSlop` is declared anew to admit insets only.
 */
export type TextFieldProps = Omit<TextInputProps, 'style' | 'hitSlop'> & {
  label?: string
  /**
   * Handed to the input as `onChangeText`. An `onChangeText` among the remaining props takes its
   * place, because those are spread later.
   */
  setValue?: (text: string) => void
  errorMessage?: string
  /**
   * Changes the background of the row and the input, and stops typing unless the caller sets
   * `editable` as well.
   */
  disabled?: boolean
  containerStyle?: StyleProp<ViewStyle>
  inputContainerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<TextStyle>
  /**
   * Like `handleBlur`, it gives way to the input's own prop, here `onFocus`, if the caller passes
   * both.
   */
  handleFocus?: () => void
  handleBlur?: () => void
  rightIcon?: Adornment
  leftIcon?: Adornment
  rightIconTestID?: string
  leftIconTestID?: string
  /** What a screen reader says for a pressable icon given by name. */
  rightIconLabel?: string
  leftIconLabel?: string
  rightIconStyle?: StyleProp<ViewStyle>
  leftIconStyle?: StyleProp<ViewStyle>
  rightIconSize?: number
  leftIconSize?: number
  /**
   * Matters only where the icon is an element; a named icon looks the same either way.
   */
  rightIconAdornment?: boolean
  leftIconAdornment?: boolean
  /**
   * Shared by both sides, and wired up only for icons given by name. An element has to handle its
   * own presses.
   */
  onIconPress?: () => void
  hitSlop?: Insets
  ref?: Ref<TextInput>
}

/** The two libraries type the reference of their field as something else than the field that it is. */
export type InputComponent = ComponentType<TextInputProps & { ref?: Ref<TextInput> }>

type Props = TextFieldProps & {
  /** The text field itself: sheets need one that knows of their keyboard handling. */
  Input: InputComponent
}

/**
 * Spread before the caller's props, so a caller that asks for a numeric keyboard still gets it on
 * Android. On other platforms the spread value is `false`, which adds nothing.
 */
const androidKeyboard = { keyboardType: 'default', autoCorrect: false } as const

export function TextField({
  Input,
  label,
  setValue,
  errorMessage,
  disabled = false,
  containerStyle,
  inputContainerStyle,
  style,
  handleFocus,
  handleBlur,
  rightIcon,
  leftIcon,
  rightIconTestID,
  leftIconTestID,
  rightIconLabel,
  leftIconLabel,
  rightIconStyle,
  leftIconStyle,
  rightIconSize = 24,
  leftIconSize = 24,
  rightIconAdornment = true,
  leftIconAdornment = true,
  onIconPress,
  ...rest
}: Props) {
  // An explicit `editable` overrules `disabled` here just as it does in the input's props, so the
  // text colour tells whether typing is possible. With `disabled` and `editable={true}` the
  // background looks disabled, but the text keeps its normal colour.
  const isEditable = rest.editable ?? !disabled
  // The callback reads `errorMessage` and `isEditable` besides the theme, so the styles follow the
  // field's state too. The input paints its own background, and its radius of 7 is the row's 8
  // less the border of 1, which keeps it inside the rounded corners. `minWidth: 0` lets the input
  // shrink beside wide adornments, where a browser could otherwise hold it at its natural width.
  const { styles, theme } = useThemedStyles(({ colors }) =>
    StyleSheet.create({
      row: {
        width: '100%',
        flexDirection: 'row',
        alignItems: 'center',
        borderRadius: 8,
        backgroundColor: colors.card,
        borderWidth: errorMessage ? 2 : 1,
        borderColor: errorMessage ? colors.danger : colors.cardBorder,
      },
      input: {
        flex: 1,
        minWidth: 0,
        backgroundColor: colors.card,
        borderColor: colors.transparent,
        borderWidth: 1,
        borderRadius: 7,
        fontSize: defaults.body.fontSize,
        fontFamily: defaults.body.fontFamily,
        paddingVertical: 12,
        paddingLeft: 16,
        paddingRight: 8,
        color: isEditable ? colors.text : colors.textDisabled,
      },
      disabled: { backgroundColor: colors.disabledInput },
    }),
  )
  const { danger } = theme.colors

  // The visible label is not tied to the input, so its words are repeated as `aria-label`, with
  // the placeholder used where no label is given. An empty `errorMessage` counts as no error: the
  // border stays normal and no message row is drawn. The message sits in a polite live region, so
  // that a screen reader can announce it when it changes.
  return (
    <BaseView style={containerStyle}>
      {label ? (
        <BaseText typographyFont="bodyMedium" mb={8}>
          {label}
        </BaseText>
      ) : null}
      <BaseView style={[styles.row, inputContainerStyle, disabled && styles.disabled]}>
        {leftIcon ? (
          <TextInputAdornment
            side="left"
            icon={leftIcon}
            isBoxed={leftIconAdornment}
            size={leftIconSize}
            disabled={disabled}
            style={leftIconStyle}
            testID={leftIconTestID}
            label={leftIconLabel}
            onPress={onIconPress}
          />
        ) : null}
        <Input
          aria-label={label ?? rest.placeholder}
          placeholderTextColor={placeholderColor(theme.isDark)}
          {...(isAndroid() && androidKeyboard)}
          onChangeText={setValue}
          autoCapitalize="none"
          editable={!disabled}
          selectTextOnFocus={disabled}
          onFocus={handleFocus}
          onBlur={handleBlur}
          {...rest}
          style={[styles.input, style, disabled && styles.disabled]}
        />
        {rightIcon ? (
          <TextInputAdornment
            side="right"
            icon={rightIcon}
            isBoxed={rightIconAdornment}
            size={rightIconSize}
            disabled={disabled}
            style={rightIconStyle}
            testID={rightIconTestID}
            label={rightIconLabel}
            onPress={onIconPress}
          />
        ) : null}
      </BaseView>
      {errorMessage ? (
        <BaseView pt={10} flexDirection="row" justifyContent="flex-start" aria-live="polite">
          <BaseIcon name="icon-alert-circle" size={20} color={danger} />
          <BaseText typographyFont="caption" color={danger} px={7} flexShrink={1}>
            {errorMessage}
          </BaseText>
        </BaseView>
      ) : null}
    </BaseView>
  )
}
