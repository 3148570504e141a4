import type { StyleProp, ViewStyle } from 'react-native'
import InternetDownDark from '@/Assets/Lottie/InternetDownDark.json'
import InternetDownLight from '@/Assets/Lottie/InternetDownLight.json'
import { Animation } from '@/design/components/Animation'
import { useTheme } from '@/design/theme/useTheme'

/** In a module of its own, so that its large files are loaded only when it shows. */
export function InternetDownAnimation({ style }: { style: StyleProp<ViewStyle> }) {
  const { isDark } = useTheme()
  return <Animation source={isDark ? InternetDownDark : InternetDownLight} style={style} />
}
