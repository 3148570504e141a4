import { useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isIOS } from '@/platform/os'
import { useTabBarBottomMargin } from './useTabBarBottomMargin'

const HIDDEN = { visible: false, bottomStyle: 0 }

/** How far content at the bottom must rise to stay above the keyboard. */
export function useKeyboard() {
  const { top, bottom } = useSafeAreaInsets()
  const { androidOnlyTabBarBottomMargin } = useTabBarBottomMargin()
  const [keyboard, setKeyboard] = useState(HIDDEN)
  const covered = top + bottom + androidOnlyTabBarBottomMargin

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
