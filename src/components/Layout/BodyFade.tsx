import { LinearGradient } from 'expo-linear-gradient'
import { useTheme } from '@/design/theme/useTheme'

const HEIGHT = 32

/** Over the end of a body that goes on beneath its footer. */
export function BodyFade() {
  const { colors } = useTheme()
  return (
    <LinearGradient
      testID="Layout_fade"
      pointerEvents="none"
      colors={[colors.backgroundTransparent, colors.background]}
      style={{ position: 'absolute', left: 0, right: 0, bottom: 0, height: HEIGHT }}
    />
  )
}
