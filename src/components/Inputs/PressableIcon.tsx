import { TouchableOpacity } from 'react-native'
import { Icon, type IconName } from '@/design/components/Icon'
import { type SpacingProps, spacingStyle } from '@/design/components/spacing'
import { useTheme } from '@/design/theme/useTheme'

type Props = Pick<SpacingProps, 'm' | 'my' | 'mx' | 'p' | 'py' | 'px'> & {
  title: IconName
  size?: number
  action: () => void
  color?: string
  testID?: string
  'aria-label'?: string
}

export function PressableIcon({ title, size, action, color, testID, ...rest }: Props) {
  const { colors } = useTheme()
  const { 'aria-label': label, ...spacing } = rest
  return (
    <TouchableOpacity
      role="button"
      aria-label={label}
      testID={testID}
      onPress={action}
      style={spacingStyle(spacing)}
    >
      <Icon name={title} size={size} color={color || colors.text} />
    </TouchableOpacity>
  )
}
