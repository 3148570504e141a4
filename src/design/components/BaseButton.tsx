/*
 * Draws a touchable button whose colours come from buttonColors and whose default padding and font
 * come from the entry for its size. A press goes through onPress, which runs action by way of
 * usePress or, while the button is disabled, answers with disabledAction and its haptics. While
 * loading, a loader stands in for the label and the icons stay where they are.
 */
import type { ReactNode } from 'react'
import {
  type GestureResponderEvent,
  type StyleProp,
  TouchableOpacity,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native'
import { type HapticsLevel, triggerHaptics } from '@/design/HapticsService'
import { usePress } from '@/design/hooks/usePress'
import { useTheme } from '@/design/theme/useTheme'
import { BaseText, type TextFontProps } from './BaseText'
import { ButtonLoader } from './ButtonLoader'
import { type ButtonSize, type ButtonVariant, buttonColors, buttonSizes } from './buttonStyle'
import { mergeStyles } from './mergeStyles'
import { touchMargin } from './press'
import { percent, type SpacingProps } from './spacing'

export type BaseButtonProps = Omit<TouchableOpacityProps, 'onPress' | 'disabled'> &
  Omit<TextFontProps, 'lineHeight'> &
  Pick<SpacingProps, 'p' | 'px' | 'py' | 'm' | 'mx' | 'my'> & {
    action: () => void
    /**
     * Also the spoken name; an aria-label from the caller is applied later and wins.
     */
    title?: string
    children?: ReactNode
    variant?: ButtonVariant
    size?: ButtonSize
    radius?: number
    disabled?: boolean
    isDisabledTextOnly?: boolean
    /**
     * Giving this or disabledActionHaptics keeps a disabled button touchable, so that a press on
     * it gets an answer.
     */
    disabledAction?: () => void
    disabledActionHaptics?: HapticsLevel
    haptics?: HapticsLevel
    isLoading?: boolean
    invertLoaderColor?: boolean
    loaderStyle?: StyleProp<ViewStyle>
    leftIcon?: ReactNode
    rightIcon?: ReactNode
    bgColor?: string
    textColor?: string
    numberOfLines?: number
    w?: number
    h?: number
    selfAlign?: ViewStyle['alignSelf']
    flex?: number
  }

/** Label and loader change places. A finger on the one that goes would be lost with it, so it lies on the button. */
const underFinger = { pointerEvents: 'none' } as const

/** A loading button still reacts: whatever sends, signs or deletes also guards itself against a second press. */
export function BaseButton({
  action,
  title,
  children,
  variant = 'solid',
  size = 'lg',
  radius = 8,
  disabled = false,
  isDisabledTextOnly = false,
  disabledAction,
  disabledActionHaptics,
  haptics,
  isLoading = false,
  invertLoaderColor,
  loaderStyle,
  leftIcon,
  rightIcon,
  bgColor,
  textColor,
  typographyFont,
  fontFamily,
  fontWeight,
  fontSize,
  numberOfLines,
  p,
  px,
  py,
  m,
  mx,
  my,
  w,
  h,
  selfAlign,
  flex,
  activeOpacity = 0.7,
  style,
  ...rest
}: BaseButtonProps) {
  const { colors } = useTheme()
  const look = buttonColors({ variant, disabled, isDisabledTextOnly, bgColor, textColor }, colors)
  const metrics = buttonSizes[size]
  // When this is true, aria-disabled still reports the button as disabled; only the touchable is
  // left on, or onPress would not fire.
  const reactsWhileDisabled = Boolean(disabledAction ?? disabledActionHaptics)

  const run = usePress(action, haptics)
  // An enabled press hands the event to run and ends there. A disabled one calls disabledAction
  // and then starts the haptics without waiting for them; either may be missing.
  const onPress = (event: GestureResponderEvent) => {
    if (!disabled) return run(event)
    disabledAction?.()
    if (disabledActionHaptics) void triggerHaptics({ haptics: disabledActionHaptics })
  }

  // Number.isFinite lets an explicit padding of 0 count, where || would fall back to the size's
  // value; undefined does fall back. The lg size gets no extra hit area, while sm reckons with 24
  // and other sizes with 40. A disabled button has an active opacity of 1, so it doesn't fade
  // under the finger.
  return (
    <TouchableOpacity
      role="button"
      aria-label={title}
      aria-busy={isLoading}
      aria-disabled={disabled}
      hitSlop={size === 'lg' ? undefined : touchMargin(size === 'sm' ? 24 : 40)}
      activeOpacity={disabled ? 1 : activeOpacity}
      disabled={disabled && !reactsWhileDisabled}
      onPress={onPress}
      style={mergeStyles(
        {
          alignItems: 'center',
          alignSelf: selfAlign,
          backgroundColor: look.background,
          borderColor: look.border,
          borderRadius: radius,
          borderWidth: variant === 'outline' ? 1 : 0,
          flex,
          flexDirection: leftIcon || rightIcon ? 'row' : 'column',
          height: percent(h),
          justifyContent: 'center',
          margin: m,
          marginHorizontal: mx,
          marginVertical: my,
          padding: p,
          paddingHorizontal: Number.isFinite(px) ? px : metrics?.px,
          paddingVertical: Number.isFinite(py) ? py : metrics?.py,
          width: percent(w),
        },
        style,
      )}
      {...rest}
    >
      {leftIcon}
      {isLoading ? (
        <ButtonLoader inverted={invertLoaderColor} style={[underFinger, loaderStyle]} />
      ) : (
        <BaseText
          typographyFont={typographyFont ?? metrics?.font}
          fontFamily={fontFamily}
          fontWeight={fontWeight}
          fontSize={fontSize}
          numberOfLines={numberOfLines}
          containerStyle={underFinger}
          color={look.label}
          style={variant === 'link' && { textDecorationLine: 'underline', textDecorationColor: colors.text }}
        >
          {title}
          {children}
        </BaseText>
      )}
      {rightIcon}
    </TouchableOpacity>
  )
}
