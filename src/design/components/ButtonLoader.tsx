/*
 * Shows a small looping loader for a button, in the artwork that suits the theme or, if inverted,
 * the opposite one.
 */
import type { StyleProp, ViewStyle } from 'react-native'
import LoaderDark from '@/Assets/Lottie/LoaderDark.json'
import LoaderLight from '@/Assets/Lottie/LoaderLight.json'
import { useTheme } from '@/design/theme/useTheme'
import { Animation } from './Animation'

type Props = { inverted?: boolean; style?: StyleProp<ViewStyle> }

/**
 * In the light theme, `isDark` and `inverted` are both false, which picks `LoaderLight`; inverting
 * it there picks `LoaderDark`.
 */
export function ButtonLoader({ inverted = false, style }: Props) {
  const { isDark } = useTheme()
  return (
    <Animation
      isProgress
      source={isDark === inverted ? LoaderLight : LoaderDark}
      style={[{ width: 60, height: 20, marginVertical: -2 }, style]}
    />
  )
}
