import BlockedAppDark from '@/Assets/Lottie/BlockedAppDark.json'
import BlockedAppLight from '@/Assets/Lottie/BlockedAppLight.json'
import { Animation } from '@/design/components/Animation'
import { useTheme } from '@/design/theme/useTheme'

/** In a module of its own, so that its large files are loaded only when it shows. */
export function BlockedAnimation() {
  const { isDark } = useTheme()
  return <Animation source={isDark ? BlockedAppDark : BlockedAppLight} style={{ width: 240, height: 240 }} />
}
