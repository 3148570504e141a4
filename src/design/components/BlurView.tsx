/*
 * Blurs what lies behind it, translating a radius in points into the widget's intensity and adding
 * a tint in the dark theme.
 */
import { type BlurTint, type BlurViewProps, BlurView as PlatformBlurView } from 'expo-blur'
import { StyleSheet } from 'react-native'
import { COLORS } from '@/design/theme/palette'
import { useTheme } from '@/design/theme/useTheme'
import { isAndroid } from '@/platform/os'

type Props = Omit<BlurViewProps, 'intensity' | 'tint'> & { blurAmount?: number; blurType?: BlurTint }

// The widget measures blur from 1 to 100, callers in points of radius.
const INTENSITY_PER_POINT = 5

/**
 * The default of 3 points gives intensity 15; from 20 points on, the result stays at 100.
 */
export function BlurView({ blurAmount = 3, blurType = 'light', style, ...rest }: Props) {
  const { isDark } = useTheme()
  // The tint goes before `style`, so a caller's `backgroundColor` replaces it.
  const tint = isDark
    ? { backgroundColor: isAndroid() ? COLORS.BLUR_TINT_ANDROID : COLORS.BLUR_TINT_IOS }
    : undefined
  return (
    <PlatformBlurView
      tint={blurType}
      intensity={Math.min(100, blurAmount * INTENSITY_PER_POINT)}
      style={StyleSheet.flatten([tint, style])}
      {...rest}
    />
  )
}
