/*
 * Draws an icon that can be pressed, with a spoken label and a touch area fitted to its size.
 * Spacing props go to the touchable around the icon.
 */
import { TouchableOpacity } from 'react-native'
import { Icon, type IconName } from '@/design/components/Icon'
import { touchMargin } from '@/design/components/press'
import { type SpacingProps, spacingStyle } from '@/design/components/spacing'
import { spokenName } from '@/design/components/spokenName'
import { useTheme } from '@/design/theme/useTheme'
import { useI18nContext } from '@/i18n'

type Props = Pick<SpacingProps, 'm' | 'my' | 'mx' | 'p' | 'py' | 'px'> & {
  title: IconName
  size?: number
  action: () => void
  color?: string
  testID?: string
  'aria-label'?: string
}

/**
 * Stands in for a missing size when the touch margin is worked out; Icon itself is then passed
 * undefined.
 */
const DEFAULT_SIZE = 14

export function PressableIcon({ title, size, action, color, testID, ...rest }: Props) {
  const { colors } = useTheme()
  const { LL } = useI18nContext()
  // The label is taken out first, so that what remains is spacing alone and can go to
  // spacingStyle.
  const { 'aria-label': label, ...spacing } = rest
  return (
    <TouchableOpacity
      role="button"
      aria-label={label ?? spokenName(title, LL)}
      testID={testID}
      hitSlop={touchMargin(size ?? DEFAULT_SIZE)}
      onPress={action}
      style={spacingStyle(spacing)}
    >
      <Icon name={title} size={size} color={color || colors.text} />
    </TouchableOpacity>
  )
}
