import { Switch, type SwitchProps } from 'react-native'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'

// Browsers colour the thumb of a switch that is on by a setting of their own.
const browserThumb = { activeThumbColor: COLORS.WHITE }

export function BaseSwitch(props: SwitchProps) {
  const { colors } = useTheme()
  return (
    <Switch
      {...browserThumb}
      trackColor={{ false: colors.primaryDisabled, true: colors.switchEnabled }}
      thumbColor={COLORS.WHITE}
      ios_backgroundColor={colors.primaryDisabled}
      {...props}
    />
  )
}
