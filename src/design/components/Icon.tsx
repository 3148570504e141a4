import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native'
import { designSystemIconMap, type IconName } from '@/Assets/Icons/glyphMap'
import { typography } from '@/design/theme/typography'

export type { IconName }

export type IconProps = Omit<TextProps, 'children'> & {
  name: IconName
  size?: number
  color?: string
  style?: StyleProp<TextStyle>
}

/** The bare glyph. It says nothing to a screen reader: whatever holds it carries the words. */
export function Icon({ name, size, color, style, ...rest }: IconProps) {
  return (
    <Text
      aria-hidden
      importantForAccessibility="no"
      allowFontScaling={false}
      style={[{ fontFamily: typography.fontFamily.DesignSystemIcons, fontSize: size, color }, style]}
      {...rest}
    >
      {String.fromCodePoint(designSystemIconMap[name])}
    </Text>
  )
}
