import { useEffect, useMemo } from 'react'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import Toast from 'react-native-toast-message'
import { useTheme } from '@/design/theme/useTheme'
import { isIOS } from '@/platform/os'
import { useScreen } from '@/platform/screen'
import { subscribeToToasts } from '@/platform/toast'
import { type ToastExtras, toastConfig } from './toastConfig'

export const commonToastParams = {
  position: 'top',
  visibilityTime: 4000,
  autoHide: true,
  topOffset: isIOS() ? 60 : 5,
  bottomOffset: 40,
} as const

const GRACE = 500

/** The one host, mounted at the root over everything else. */
export function BaseToast() {
  const theme = useTheme()
  const { width } = useScreen()
  const { top } = useSafeAreaInsets()
  const config = useMemo(() => toastConfig(theme, width), [theme, width])
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const unsubscribe = subscribeToToasts(request => {
      clearTimeout(timer)
      if (request === 'hide') return Toast.hide()
      const { text1, text2, textLink, onPress, testID, addresses } = request.options
      const visibilityTime = request.options.visibilityTime ?? commonToastParams.visibilityTime
      const props: ToastExtras = { textLink, onPress, testID, addresses }
      Toast.show({ type: request.type, text1, text2, visibilityTime, props })
      // The library keeps a toast for good when its time ends under the user's finger.
      timer = setTimeout(() => Toast.hide(), visibilityTime + GRACE)
    })
    return () => {
      clearTimeout(timer)
      unsubscribe()
    }
  }, [])
  // Android draws the application under its status bar; the offset of iOS has room for it.
  const statusBar = isIOS() ? 0 : top
  return <Toast config={config} {...commonToastParams} topOffset={commonToastParams.topOffset + statusBar} />
}
