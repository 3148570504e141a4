/*
 * Holds the measures of the button sizes and works out a button's background, border and label
 * colours from its variant, its state and the caller's own colours.
 */
import type { Colors } from '@/design/theme/colors'
import type { TypographyFont } from '@/design/theme/typography'

export type ButtonVariant = 'solid' | 'outline' | 'link' | 'ghost'
export type ButtonSize = 'sm' | 'md' | 'lg'

export const buttonSizes: Record<ButtonSize, { px: number; py: number; font: TypographyFont }> = {
  sm: { px: 8, py: 3.5, font: 'smallButtonPrimary' },
  md: { px: 8, py: 9.5, font: 'button' },
  lg: { px: 16, py: 14, font: 'buttonPrimary' },
}

type ButtonLook = {
  variant: ButtonVariant
  disabled: boolean
  /**
   * Has an effect only together with `disabled`: the background is then the button colour instead
   * of the disabled one.
   */
  isDisabledTextOnly: boolean
  bgColor?: string
  textColor?: string
}

export function buttonColors(look: ButtonLook, colors: Colors) {
  const { variant, disabled, isDisabledTextOnly } = look
  const button = look.bgColor ?? colors.button
  // Without a `textColor`, a solid button writes in the screen's background colour, and the other
  // variants write in the button colour. `disabled` plays no part in the label.
  const label = look.textColor ?? (variant === 'solid' ? colors.background : button)
  const fill = variant === 'solid' ? button : colors.transparent
  return {
    background: disabled ? (isDisabledTextOnly ? button : colors.disabledButton) : fill,
    border: variant === 'outline' ? button : colors.transparent,
    label,
  }
}
