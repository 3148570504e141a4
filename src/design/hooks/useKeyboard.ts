import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isIOS } from '@/platform/os'
import { useTabBarBottomMargin } from './useTabBarBottomMargin'

const HIDDEN = { visible: false, bottomStyle: 0 }

/** How far content at the bottom must rise to stay above the keyboard. */
export function useKeyboard() {
  const { bottom } = useSafeAreaInsets()
  const { iosOnlyTabBarBottomMargin, androidOnlyTabBarBottomMargin } = useTabBarBottomMargin()
  const [keyboard, setKeyboard] = useState(HIDDEN)
  // Screens end above the tab bar. Without one, those of iOS reach the lower edge, those of Android the
  // navigation bar; Android's height of the keyboard begins there too.
  const covered = isIOS() ? iosOnlyTabBarBottomMargin : Math.max(0, androidOnlyTabBarBottomMargin - bottom)

  useEffect(() => {
    const shown = Keyboard.addListener(isIOS() ? 'keyboardWillShow' : 'keyboardDidShow', event =>
      // A second report without a hide between (a change of suggestions) keeps the first offset.
      setKeyboard(held =>
        held.visible ? held : { visible: true, bottomStyle: event.endCoordinates.height - covered },
      ),
    )
    const hidden = Keyboard.addListener(isIOS() ? 'keyboardWillHide' : 'keyboardDidHide', () =>
      setKeyboard(HIDDEN),
    )
    return () => {
      shown.remove()
      hidden.remove()
    }
  }, [covered])

  return keyboard
}
