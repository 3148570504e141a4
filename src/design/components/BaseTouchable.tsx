import { TouchableOpacity, type TouchableOpacityProps } from 'react-native'
import type { HapticsLevel } from '@/design/HapticsService'
import type { TypographyFont } from '@/design/theme/typography'
import { BaseText } from './BaseText'
import { runThenHaptics } from './press'

export type BaseTouchableProps = TouchableOpacityProps & {
  action?: () => void
  haptics?: HapticsLevel
  title?: string
  underlined?: boolean
  font?: TypographyFont
}

export function BaseTouchable({
  action,
  haptics,
  title,
  underlined,
  font = 'bodyMedium',
  children,
  ...rest
}: BaseTouchableProps) {
  return (
    <TouchableOpacity role="button" onPress={() => runThenHaptics(action, haptics)} {...rest}>
      {title ? (
        <BaseText typographyFont={font} underline={underlined}>
          {title}
        </BaseText>
      ) : null}
      {children}
    </TouchableOpacity>
  )
}
