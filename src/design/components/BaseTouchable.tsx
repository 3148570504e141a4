/*
 * Makes a pressable area from a title, children or both, the title standing first. `usePress`
 * joins `action` and `haptics` into the press handler.
 */
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native'
import type { HapticsLevel } from '@/design/HapticsService'
import { usePress } from '@/design/hooks/usePress'
import type { TypographyFont } from '@/design/theme/typography'
import { BaseText } from './BaseText'

export type BaseTouchableProps = TouchableOpacityProps & {
  action?: () => void
  haptics?: HapticsLevel
  title?: string
  underlined?: boolean
  font?: TypographyFont
}

/**
 * `rest` comes after the handler, so a caller's `onPress` replaces it, and `action` and `haptics`
 * then have no effect. An empty `title` draws no text element.
 */
export function BaseTouchable({
  action,
  haptics,
  title,
  underlined,
  font = 'bodyMedium',
  children,
  ...rest
}: BaseTouchableProps) {
  const press = usePress(action, haptics)
  return (
    <TouchableOpacity role="button" onPress={press} {...rest}>
      {title ? (
        <BaseText typographyFont={font} underline={underlined}>
          {title}
        </BaseText>
      ) : null}
      {children}
    </TouchableOpacity>
  )
}
