import { useEffect, useMemo } from 'react'
import Toast from 'react-native-toast-message'
import { useTheme } from '@/design/theme/useTheme'
import { isIOS } from '@/platform/os'
import { subscribeToToasts } from '@/platform/toast'
import { type ToastExtras, toastConfig } from './toastConfig'

export const commonToastParams = {
  position: 'top',
  visibilityTime: 4000,
  autoHide: true,
  topOffset: isIOS() ? 60 : 5,
  bottomOffset: 40,
} as const

/** The one host, mounted at the root over everything else. */
export function BaseToast() {
  const theme = useTheme()
  const config = useMemo(() => toastConfig(theme), [theme])
  useEffect(
    () =>
      subscribeToToasts(request => {
        if (request === 'hide') return Toast.hide()
        const { text1, text2, visibilityTime, textLink, onPress, testID, addresses } = request.options
        const props: ToastExtras = { textLink, onPress, testID, addresses }
        Toast.show({ type: request.type, text1, text2, visibilityTime, props })
      }),
    [],
  )
  return <Toast config={config} {...commonToastParams} />
}
