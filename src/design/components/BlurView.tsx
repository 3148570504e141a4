import { type BlurTint, type BlurViewProps, BlurView as PlatformBlurView } from 'expo-blur'
import { StyleSheet } from 'react-native'
import { useTheme } from '@/design/theme/useTheme'
import { isAndroid } from '@/platform/os'

type Props = Omit<BlurViewProps, 'intensity' | 'tint'> & { blurAmount?: number; blurType?: BlurTint }

// The widget measures blur from 1 to 100, callers in points of radius.
const INTENSITY_PER_POINT = 5

const darkTint = { android: 'rgba(9, 2, 47, 0.33)', ios: 'rgba(9, 2, 47, 0.67)' }

export function BlurView({ blurAmount = 3, blurType = 'light', style, ...rest }: Props) {
  const { isDark } = useTheme()
  const tint = isDark ? { backgroundColor: isAndroid() ? darkTint.android : darkTint.ios } : undefined
  return (
    <PlatformBlurView
      tint={blurType}
      intensity={Math.min(100, blurAmount * INTENSITY_PER_POINT)}
      style={StyleSheet.flatten([tint, style])}
      {...rest}
    />
  )
}
